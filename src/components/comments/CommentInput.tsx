import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {useWindowDimensions, View, type StyleProp, type ViewStyle} from 'react-native';
import type {QVInputHandle} from '#/components/input/inputProps';
import {QVInput} from '#/components/input/QVInput';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {UserAvatar} from '#/components/people/UserAvatar';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {isKeyboardClosed} from '#/platform/drawing/textField';
import type {RequestEnd} from '#/store/core/requestEnds';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useHasUserLeft} from '#/store/hooks/useHasUserLeft';
import {selectors} from '#/store/selectors';
import {useSessionEnd} from '#/store/session/keptWork';
import {styleTable} from '#/theme/styleTable';
import {font, hex2rgba} from '#/theme/theme';
import type {CommentItem} from '#/types/comments';
import {Citation} from './Citation';
import {SendButton} from './SendButton';
import {
  draftIn,
  emptyWriting,
  isEditIn,
  textIn,
  unsentIn,
  withEdited,
  withEnd,
  withoutComment,
  withReturned,
  withSent,
  withText,
} from './writing';

/** What the controller does with the field. */
export type CommentInputHandle = {
  doFocus: () => void;
  /** What the user has written of a new comment, also while he edits another one. */
  draft: () => string;
  /** Gives back a text that was refused after it had left the field; with an id it is that of this comment under edit. */
  giveBack: (text: string, editedId?: number) => void;
  /** This comment is under edit, and was deleted elsewhere. */
  loseComment: (comment: CommentItem) => void;
};

export type CommentInputProps = {
  /** Sends a new comment; `onEnd` hears how this very request has ended. */
  onSend: (text: string, onEnd: (end: RequestEnd) => void) => void;
  /** Sends the text of the comment under edit, and ends the edit. */
  onEdit?: (text: string) => void;
  /** Takes over what the user would miss, when the field closes after a refusal or his session ends. */
  onLeave?: (text: string, isEdit: boolean) => void;
  /** The comment under edit: its text takes the place of what was typed, which comes back when the edit ends. */
  editItem?: CommentItem | null;
  /** The edit waits until an answer is written. */
  isEditWaiting?: boolean;
  /** The comments are those of a post. */
  selvar?: boolean;
  /** Of the comment that is answered. */
  citationContent?: string;
  onPressCitation?: () => void;
  onCancelCitation?: () => void;
  onInputLayout?: (height: number) => void;
  onFocusCallback?: () => void;
  onBlurCallback?: () => void;
  onRef?: (handle: CommentInputHandle | null) => void;
  style?: StyleProp<ViewStyle>;
};

const LONGEST = 1500;
const PICTURE = 32;
/** Of the window's height. */
const HIGHEST = 0.3;
/** What a quote takes of it, in font sizes. */
const QUOTE_ROOM = 4.5;
/** Milliseconds in which the game's points fly off. */
const FLIGHT = 1000;

/**
 * The floating box in which comments, answers and edits are written. A new comment leaves it when the server has accepted
 * it, an edit at once.
 */
export function CommentInput({
  onSend,
  onEdit,
  onLeave,
  editItem = null,
  isEditWaiting = false,
  selvar = false,
  citationContent = '',
  onPressCitation,
  onCancelCitation,
  onInputLayout,
  onFocusCallback,
  onBlurCallback,
  onRef,
  style,
}: CommentInputProps) {
  const {getColor, getStyle, lang} = useApp();
  const window = useWindowDimensions();
  const picture = useAppSelector(selectors.userAvatar);
  const field = useRef<QVInputHandle>(null);
  const [isSending, setSending] = useState(false);
  const [wasRefused, setRefused] = useState(false);
  const [earnsPoints, setEarnsPoints] = useState(false);

  const [held, setWriting] = useState(emptyWriting);
  const writing = withEdited(useHasUserLeft() ? emptyWriting : held, editItem, isEditWaiting);
  if (writing !== held) setWriting(writing);
  const text = textIn(writing);

  const introduce = useEffectEvent((handle: CommentInputHandle | null) => onRef?.(handle));
  const draft = useEffectEvent(() => draftIn(writing));
  useEffect(() => {
    introduce({
      doFocus: () => {
        if (isKeyboardClosed()) field.current?.blurInput();
        field.current?.autoFocus();
      },
      draft: () => draft(),
      giveBack: (...returned) => {
        setRefused(true);
        setWriting(now => withReturned(now, ...returned));
      },
      loseComment: comment => setWriting(now => withoutComment(now, comment)),
    });
    return () => introduce(null);
  }, []);
  const unsent = unsentIn(writing, editItem);
  const leave = useEffectEvent(() => {
    // Of what is on its way, the request's end decides.
    const left = unsent.filter(({isEdit}) => isEdit || !isSending);
    if (wasRefused) left.forEach(one => onLeave?.(one.text, one.isEdit));
  });
  useEffect(() => () => leave(), []);
  useSessionEnd(() => unsent.forEach(left => onLeave?.(left.text, left.isEdit)));
  useEffect(() => {
    if (!earnsPoints) return;
    const timer = setTimeout(() => setEarnsPoints(false), FLIGHT);
    return () => clearTimeout(timer);
  }, [earnsPoints]);

  const send = () => {
    if (!text || isSending) return;
    if (isEditIn(writing)) return onEdit?.(text);
    setSending(true);
    setWriting(withSent);
    onSend(text, end => {
      setSending(false);
      // An edit that was refused before may still wait.
      if (end !== 'accepted') setRefused(true);
      setWriting(now => withEnd(now, end));
      if (end === 'accepted' && !selvar) setEarnsPoints(true);
    });
  };

  const textStyle = getStyle(styles.text);
  const {fontSize = 14, lineHeight = 20} = textStyle;
  const maxHeight = window.height * HIGHEST;
  const room = maxHeight - AROUND_TEXT - (citationContent ? QUOTE_ROOM * fontSize : 0);
  return (
    <ShadowContainer
      onLayout={({nativeEvent}) => onInputLayout?.(nativeEvent.layout.height)}
      style={[
        getStyle(styles.box),
        {width: window.width - 32, maxHeight, borderColor: hex2rgba(getColor('light_medium'), 50)},
        style,
      ]}
    >
      {citationContent ? (
        <Citation text={citationContent} onPress={onPressCitation} onCancel={onCancelCitation} />
      ) : null}
      <View style={getStyle(styles.row)}>
        {picture ? (
          <UserAvatar userPic={picture} size={PICTURE} style={getStyle(styles.picture)} />
        ) : (
          <View style={[getStyle(styles.picture), {opacity: 0}]}>
            <Icon name="user" size={PICTURE} />
          </View>
        )}
        <QVInput
          multiline
          noShadow
          keyboardType="default"
          maxLength={LONGEST}
          value={text}
          onInput={({data}) => setWriting(now => withText(now, data))}
          onFocus={isFocused => (isFocused ? onFocusCallback : onBlurCallback)?.()}
          onRef={handle => void (field.current = handle)}
          placeholder={lang('comments.yours')}
          placeholderTextColor={getColor('qvLight')}
          inputTextStyle={[
            textStyle,
            // Whole lines only: a long text scrolls inside.
            {fontFamily: font(text ? 500 : 400), maxHeight: Math.floor(room / lineHeight) * lineHeight},
          ]}
          style={getStyle(styles.field)}
        />
        <SendButton isSending={isSending} isReady={text !== ''} earnsPoints={earnsPoints} onSend={send} />
      </View>
    </ShadowContainer>
  );
}

const PADDING = 8;
/** The field's padding and the box's border, above and below. */
const AROUND_TEXT = 2 * (PADDING + 1);

const styles = styleTable({
  box: {
    minHeight: 48,
    borderWidth: 1,
    borderRadius: 12,
    justifyContent: 'flex-end',
    backgroundColor: 'default_bg_dark',
  },
  // The picture and the button stay beside the last line.
  row: {flexDirection: 'row', alignItems: 'flex-end'},
  picture: {alignSelf: 'flex-end', marginStart: 8, marginBottom: 7},
  field: {
    flexShrink: 1,
    minHeight: 46,
    paddingHorizontal: 8,
    paddingVertical: PADDING,
    justifyContent: 'center',
    backgroundColor: 'transparent',
  },
  text: {fontSize: 14, lineHeight: 20},
});
