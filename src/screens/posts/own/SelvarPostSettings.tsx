/*
 * Draws the choice of a post's type and, depending on that type, a subscription level or a price.
 * The choices are local state that starts from the app's default parameters. The fields under the
 * types come and go with hasLevel and hasPrice, while their values stay in the state. The same
 * content serves as a card on a page or, with modal, inside a sheet.
 */
import {useState} from 'react';
import {Pressable, View, type StyleProp, type ViewStyle} from 'react-native';
import {Radio} from '#/components/controls/Radio';
import {DropDown} from '#/components/input/DropDown';
import {QVInput} from '#/components/input/QVInput';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {hasLevel, hasPrice, isPrice} from './publishSettings';

/**
 * With modal the shadow and the heading are left out, and the button says "continue" instead of
 * "create".
 */
type Props = {
  /** It lies in a sheet, which has a title and a ground of its own. */
  modal?: boolean;
  /**
   * Called by the button at the end. The card itself neither navigates nor closes anything.
   */
  buttonAction: () => void;
  /**
   * Applied after the card's or sheet's own style, so it wins where both set the same property.
   */
  style?: StyleProp<ViewStyle>;
};

/**
 * The first two are ids from the lists in AppConstants. The price is kept as the text that was
 * typed, or null. Input that isPrice refuses isn't stored, so the field keeps its previous text.
 */
type Choices = {post_type: number; sub_level: number; otp: string | null};

/** Who may read a post, and at what price. What is chosen stays in the card. */
export function SelvarPostSettings({modal = false, buttonAction, style}: Props) {
  const {getStyle, lang} = useApp();
  const [{post_type, sub_level, otp}, setChoices] = useState<Choices>(AppConstants.selvarPostParams);
  // Merges into the latest choices. An author who picks a level, changes to a type without one and
  // comes back finds the same level, because post_type alone was replaced.
  const choose = (choice: Partial<Choices>) => setChoices(choices => ({...choices, ...choice}));
  // Undefined when no level has the stored id. The drop-down then shows an empty placeholder
  // instead of failing on a missing key.
  const level = AppConstants.selvarSubLevels.find(({id}) => id === sub_level);
  return (
    <ShadowContainer noShadow={modal} style={[getStyle(modal ? styles.sheet : styles.card), style]}>
      {modal ? null : (
        <QVText role="heading" style={getStyle(styles.heading)}>
          {lang('selvar.editor.new')}
        </QVText>
      )}
      <QVText style={getStyle(styles.label)}>{lang('selvar.search.postType')}</QVText>
      <View role="radiogroup">
        {AppConstants.selvarPostTypes.map(({id, key, disabled}) => {
          // Shared by the row and its circle, so a tap on the text and a screen reader's action on
          // the control have the same effect.
          const pick = () => choose({post_type: id});
          return (
            // For a screen reader the circle alone is the control.
            <Pressable
              key={id}
              accessible={false}
              tabIndex={-1}
              disabled={disabled}
              onPress={pick}
              style={[getStyle(styles.type), disabled && {opacity: 0.5}]}
            >
              <Radio aria-label={lang(key)} checked={id === post_type} disabled={disabled} onCheck={pick} />
              <QVText numberOfLines={5} style={getStyle(styles.text)}>
                {lang(key)}
              </QVText>
            </Pressable>
          );
        })}
      </View>
      {hasLevel(post_type) ? (
        <DropDown
          extended
          tooltip={lang('selvar.editor.pickSubLevel')}
          placeholder={level ? lang(level.key) : ''}
          items={AppConstants.selvarSubLevels.map(({id, key}) => ({value: id as number, label: lang(key)}))}
          onChangeItem={({data}) => choose({sub_level: data.value})}
          containerStyle={getStyle(styles.field)}
          textContainerStyle={{marginTop: getStyle(styles.label).lineHeight}}
          customTextStyle={getStyle(styles.level)}
        />
      ) : null}
      {hasPrice(post_type) ? (
        <QVInput
          noShadow
          field="otp"
          maxLength={10}
          tooltip={lang('selvar.editor.OTP')}
          value={otp}
          onInput={({data}) => isPrice(data) && choose({otp: data})}
          style={getStyle(styles.field)}
        />
      ) : null}
      <Button
        text={lang(modal ? 'selvar.editor.continue' : 'selvar.editor.create')}
        onPress={buttonAction}
        style={getStyle(styles.button)}
      />
    </ShadowContainer>
  );
}

/**
 * Colours are names from the theme, which getStyle resolves. The line height of label is also read
 * as the top margin of the drop-down's text, so changing it moves that text too.
 */
const styles = styleTable({
  card: {padding: 16, marginHorizontal: 16, borderRadius: 8, backgroundColor: 'default_dark_grey'},
  sheet: {paddingTop: 24, paddingHorizontal: 24, backgroundColor: 'defaultBackground'},
  heading: {marginBottom: 12, fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'dark_white'},
  label: {
    marginBottom: 4,
    opacity: 0.5,
    fontSize: 12,
    lineHeight: 16,
    fontFamily: font(400),
    color: 'dark_white',
  },
  type: {minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12},
  text: {flexShrink: 1, fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
  level: {fontSize: 16},
  button: {width: '100%', marginTop: 16},
  field: {
    flexGrow: 0,
    minHeight: 56,
    marginTop: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: 'separator',
    backgroundColor: 'default_bg_dark',
  },
});
