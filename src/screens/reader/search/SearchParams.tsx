/*
 * Shows a header that folds a panel open and shut, and in the panel two radio rows for the way
 * titles are matched. Neither the open state nor the chosen type is kept here: a tap only calls
 * onToggle or onCheck, and the display changes once the parent sends new props.
 */
import {Pressable, View} from 'react-native';
import {Radio} from '#/components/controls/Radio';
import {FadeLine} from '#/components/layout/FadeLine';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {otherMatch, type MatchType} from './newsSearch';

type Props = {
  searchParam: MatchType;
  /**
   * Receives the type to change to, which need not be that of the tapped row: while "strict" is
   * chosen, a tap on either row hands over "any".
   */
  onCheck: (type: MatchType) => void;
  isOpen: boolean;
  onToggle: () => void;
};

/**
 * Has to list both values of MatchType, as a tap can only flip between them. The literal types
 * from "as const" keep the comparison with searchParam and the text keys exact.
 */
const options = [
  {type: 'strict', text: 'search.parameters.execMatch'},
  {type: 'any', text: 'search.parameters.partialMatch'},
] as const;

/** Whether titles must hold the text as it stands. */
export function SearchParams({searchParam, onCheck, isOpen, onToggle}: Props) {
  const {getColor, getStyle, lang} = useApp();
  // There are two: a tap on the chosen one picks the other.
  const change = () => onCheck(otherMatch(searchParam));
  // Both the row and its Radio call change. It is worked out from the searchParam of this render,
  // so a second call before the next render hands over the same type and doesn't flip it back.
  return (
    <View style={getStyle(styles.panel)}>
      <Pressable role="button" aria-expanded={isOpen} onPress={onToggle} style={getStyle(styles.header)}>
        <QVText style={getStyle(styles.title)}>{lang('search.openParameters.title')}</QVText>
        <Icon name={isOpen ? 'chevron_up' : 'chevron_down'} size={14} color={getColor('dark_white')} />
      </Pressable>
      {isOpen ? (
        <View role="radiogroup" style={getStyle(styles.options)}>
          <QVText style={getStyle(styles.caption)}>{lang('search.parameters.title')}</QVText>
          {options.map(({type, text}) => (
            // For a screen reader the circle alone is the control.
            <Pressable
              key={type}
              accessible={false}
              tabIndex={-1}
              onPress={change}
              style={getStyle(styles.option)}
            >
              <Radio aria-label={lang(text)} checked={type === searchParam} onCheck={change} />
              <QVText style={getStyle(styles.text)}>{lang(text)}</QVText>
            </Pressable>
          ))}
        </View>
      ) : null}
      <View style={getStyle(styles.fade)}>
        <FadeLine height={1} fadeHeight={30} />
      </View>
    </View>
  );
}

/**
 * The fade hangs below the panel: "100%" puts its top at the panel's lower edge. The panel's
 * zIndex keeps it above what follows, and without pointerEvents "none" it would catch the taps
 * meant for the rows under it.
 */
const styles = styleTable({
  panel: {zIndex: 1, backgroundColor: 'contentBackground'},
  header: {
    minHeight: 48,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  title: {flexShrink: 1, fontSize: 16, lineHeight: 24, fontFamily: font(500), color: 'dark_white'},
  options: {paddingHorizontal: 16, paddingBottom: 8},
  caption: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_light'},
  option: {minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12},
  text: {flexShrink: 1, fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
  // Over the first rows of what scrolls beneath it.
  fade: {position: 'absolute', top: '100%', start: 0, end: 0, pointerEvents: 'none'},
});
