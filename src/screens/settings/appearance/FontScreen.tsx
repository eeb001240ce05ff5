/*
 * Sets the scale of the app's texts with a slider and shows the effect on an example card. Two
 * values are at work: the local scale follows each move and drives the slider and the example,
 * while the stored one changes only on a pick. The store is read for the starting value, and from
 * then on data flows from here to the store.
 */
import {useState} from 'react';
import {ScrollView, Text, View} from 'react-native';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {settingsStyleParamsAction} from '#/store/slices/app';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {reportedFontSize} from './appearance';
import {FontSlider} from './FontSlider';

/** A text of the example follows the slider, not the stored size. */
function sized(fontSize: number, lineHeight: number, userScale: number) {
  // Size and line height are scaled in one call so that they stay matched, and are renamed to what
  // a text style expects.
  const {newFontSize, newLineHeight} = utils.getFinalFontSize({fontSize, lineHeight, userScale});
  return {fontSize: newFontSize, lineHeight: newLineHeight};
}

/** The size of all texts. An example shows it while the slider moves; it counts once the slider is let go. */
export function FontScreen({navigation}: ScreenProps<'FontScreen'>) {
  const {getColor, getStyle, lang} = useApp();
  const dispatch = useAppDispatch();
  const stored = useAppSelector(({app}) => app.style_params.font_size);
  // A stored size that is missing or 0 starts as 1. Later changes in the store don't move the
  // slider, as the initial value counts on the first render only.
  const [scale, setScale] = useState(stored || 1);

  // Sets the local scale as well, so that slider and example stand at the very value that is
  // stored, whatever the last move told.
  const pick = (value: number) => {
    setScale(value);
    dispatch(settingsStyleParamsAction({field: 'font_size', value}));
    // Sent here and not while moving, so one drag doesn't become a series of reports.
    utils.eventReporter({
      analyticsEvent: 'ChangeSettings',
      data: {
        Group: 'Styles',
        Item: 'Font size',
        Value: reportedFontSize(value),
        Subgroup: 'Appearance',
      },
    });
  };
  // The small and the large "A" beside the slider are fixed marks: neither the chosen scale nor
  // the system's text size changes them. They are hidden from screen readers, for whom the slider
  // has its own label.
  const letter = (fontSize: number, lineHeight: number) => (
    <Text
      aria-hidden
      allowFontScaling={false}
      style={{fontSize, lineHeight, fontFamily: font(500), color: getColor('dark_white')}}
    >
      A
    </Text>
  );
  // The result of sized stands last in the style arrays, so its sizes win. flexGrow with
  // space-between keeps the slider at the lower end while the content is short; once a large scale
  // makes the card outgrow the screen, the whole scrolls.
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('contentBackground')}}>
      <Header text={lang('settings.fontSize')} onBack={navigation.goBack} />
      <ScrollView contentContainerStyle={{flexGrow: 1, justifyContent: 'space-between', padding: 16}}>
        <ShadowContainer style={getStyle(styles.card)}>
          <QVText role="heading" style={[getStyle(styles.heading), sized(16, 20, scale)]}>
            {lang('settings.fontSize.exampleTextHeader')}
          </QVText>
          <QVText style={[getStyle(styles.text), sized(14, 17, scale)]}>
            {lang('settings.fontSize.exampleTextContent')}
          </QVText>
        </ShadowContainer>
        <View style={{height: 120, justifyContent: 'flex-end'}}>
          <View style={{flexDirection: 'row', alignItems: 'center', gap: 12}}>
            {letter(16, 40)}
            <FontSlider
              aria-label={lang('settings.fontSize')}
              value={scale}
              onMove={setScale}
              onPick={pick}
            />
            {letter(24, 50)}
          </View>
          <QVText
            allowFontScaling={false}
            style={{
              marginTop: 8,
              fontSize: 12,
              lineHeight: 16,
              fontFamily: font(400),
              textAlign: 'center',
              color: getColor('medium_light'),
            }}
          >
            {lang('settings.fontSize.tooltip')}
          </QVText>
        </View>
      </ScrollView>
    </ScreenWrapper>
  );
}

/**
 * The example's styles name no fontSize or lineHeight, because sized supplies both for the current
 * scale.
 */
const styles = styleTable({
  card: {padding: 16, borderRadius: 8, backgroundColor: 'default_dark_grey'},
  heading: {marginBottom: 20, fontFamily: font(500), color: 'dark_white'},
  text: {fontFamily: font(400), color: 'dark_white'},
});
