/*
 * Fills the screen with a short text and a button that calls onFolio, and records where that
 * button lies for the hint 'FolioCreateTooltip'.
 */
import {useRef} from 'react';
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';

/** Invites to the first portfolio. */
export function NoFolio({onFolio}: {onFolio: () => void}) {
  const {getStyle, lang} = useApp();
  // Points to the View around the button, not to the button, so the measured area includes the
  // padding of 24 above it. The measuring waits for onLayout, since there are no dimensions before
  // that.
  const button = useRef<View>(null);
  return (
    <View style={getStyle(styles.area)}>
      <QVText style={getStyle(styles.heading)}>{lang('folio.noCoins')}</QVText>
      <QVText style={getStyle(styles.text)}>{lang('folio.hasNoFolios')}</QVText>
      <View
        ref={button}
        onLayout={() => utils.cacheLayoutDimensions(button.current, 'FolioCreateTooltip')}
        style={getStyle(styles.button)}
      >
        <Button text={lang('folio.addNew')} onPress={onFolio} />
      </View>
    </View>
  );
}

/**
 * The bottom padding of one header height moves the centred contents up by half of it.
 */
const styles = styleTable({
  area: {
    flex: 1,
    paddingHorizontal: 32,
    paddingBottom: AppConstants.headerHeight,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'contentBackground',
  },
  heading: {
    marginBottom: 16,
    textAlign: 'center',
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(500),
    color: 'dark_light',
  },
  text: {textAlign: 'center', fontSize: 12, lineHeight: 18, fontFamily: font(400), color: 'medium_light'},
  // The hole of its first-run hint reckons with this room.
  button: {paddingTop: 24},
});
