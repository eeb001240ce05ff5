/*
 * Shows one or two switches for the reader's mark on an author and sends each change to the store.
 * The mark is not kept here: a press reports and dispatches the new value, and the buttons change
 * only when a record with another currentTrust comes in. afterPress holds the rule for what a
 * press leads to.
 */
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {useAppDispatch} from '#/store/hooks/useAppSelector';
import {userTrustRequestAction} from '#/store/slices/user';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {PublicUserProfile} from '#/types/comments';
import {utils} from '#/utils';
import {afterPress} from './trust';

/** The reader's mark on an author: trusted, distrusted or none yet. */
export function UserProfileTrust({data}: {data: PublicUserProfile}) {
  const {getColor, getStyle, lang} = useApp();
  const dispatch = useAppDispatch();
  // 1 is trusted, 0 distrusted and -1 no mark, which is also assumed when the record has none. As
  // 0 is a real mark and -1 is truthy, compare with === and never by truthiness.
  const {id, nickname, currentTrust = -1} = data;

  // Pressing the mark that is set takes it back, so 1 pressed on 1 gives -1 with "Revoke trust";
  // pressing 0 on -1 gives 0 with "Grant untrust".
  const updateTrust = (pressed: 0 | 1) => {
    const {trust, Action} = afterPress(currentTrust, pressed);
    utils.eventReporter({
      analyticsEvent: 'TrustAction',
      data: {Action, Language: utils.getLang(), Account: nickname},
    });
    dispatch(userTrustRequestAction({trust, user_id: id}));
  };
  const [green, red, plain] = [getColor('qvGreen'), getColor('qvRed'), getColor('dark_white')];
  const distrustColor = currentTrust === 0 ? red : plain;
  // A set mark hides the opposite button, so going from trust to distrust takes two presses: first
  // back to -1, then the other mark.
  return (
    <View style={getStyle(styles.row)}>
      {currentTrust === 0 ? null : (
        <DebouncedTouchable
          role="switch"
          aria-checked={currentTrust === 1}
          onPress={() => updateTrust(1)}
          style={[getStyle(styles.button), currentTrust === 1 && {borderColor: green}]}
        >
          <Icon name="trusted_author" size={24} color={green} />
          <QVText numberOfLines={1} style={getStyle(styles.text)}>
            {lang(currentTrust === 1 ? 'selvar.trusted' : 'selvar.trust')}
          </QVText>
        </DebouncedTouchable>
      )}
      {currentTrust === 1 ? null : (
        <DebouncedTouchable
          role="switch"
          aria-checked={currentTrust === 0}
          onPress={() => updateTrust(0)}
          style={[getStyle(styles.button), currentTrust === 0 && {borderColor: red}]}
        >
          <Icon name="distrusted_author" size={24} color={distrustColor} />
          <QVText numberOfLines={1} style={[getStyle(styles.text), {color: distrustColor}]}>
            {lang(currentTrust === 0 ? 'selvar.distrusted' : 'selvar.distrust')}
          </QVText>
        </DebouncedTouchable>
      )}
    </View>
  );
}

/**
 * Equal flex splits the row between two buttons and lets a single one fill it.
 */
const styles = styleTable({
  row: {flexDirection: 'row', gap: 16},
  button: {
    flex: 1,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: 'light_medium',
  },
  text: {
    flexShrink: 1,
    fontSize: 14,
    maxFontSize: 15,
    lineHeight: 20,
    fontFamily: font(500),
    color: 'dark_white',
  },
});
