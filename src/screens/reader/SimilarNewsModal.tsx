/*
 * Asks the reader for a link, checks it on the device and sends it to the server as a suggestion.
 * A press on the button runs `suggest`, which either raises `refused`, and so shows a notice for a
 * moment, or sends the request. The state of that request then picks the content: the form stays
 * until it is accepted, and thanks take its place afterwards. The parent closes the sheet by
 * unmounting it through `hideModal`, which also drops the typed text.
 */
import {useEffect, useState} from 'react';
import {useWindowDimensions, View} from 'react-native';
import {BottomSheet} from '#/components/frames/BottomSheet';
import {ModalPull} from '#/components/frames/ModalPull';
import {QVInput} from '#/components/input/QVInput';
import {Popup} from '#/components/layout/Popup';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {newsSuggestRequestAction} from '#/store/slices/news';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {isArticleLink} from './suggestion';

type Props = {
  /** Of the article that the suggested one is similar to. */
  title?: string;
  hideModal: () => void;
};

/**
 * In milliseconds, counted from the latest refused link.
 */
const NOTICE = 1500;

/** Takes the link of a similar article. It is open while it is mounted. */
export function SimilarNewsModal({title, hideModal}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const {height} = useWindowDimensions();
  const [text, setText] = useState('');
  const [isExplained, setExplained] = useState(false);
  /** Counts the links that were none; 0 while nothing has to be said about it. */
  const [refused, setRefused] = useState(0);
  const {state, isRunning, send} = useOwnRequest();

  // A counter and not a flag, because each refusal has to restart the time. A second bad link
  // after 1000 ms changes `refused` from 1 to 2, the cleanup stops the first timer, and the notice
  // stays for another full 1500 ms. With a flag nothing would change and the first timer would
  // hide it after 500 ms. The cleanup also stops the timer when the sheet closes.
  useEffect(() => {
    if (!refused) return;
    const timer = setTimeout(() => setRefused(0), NOTICE);
    return () => clearTimeout(timer);
  }, [refused]);

  const suggest = () => {
    // A second press while the request is under way would send the same suggestion twice.
    if (isRunning) return;
    // The text goes to the check as it was typed, with no trimming, and stays in the field so that
    // the reader can correct it.
    if (!isArticleLink(text)) return setRefused(refused + 1);
    // A missing title is sent as null, not left out.
    send(newsSuggestRequestAction({email: '', name: title ?? null, link: text}));
    // Reported once the request is handed over, whatever the server answers later.
    utils.eventReporter({analyticsEvent: 'SubmitArticle', data: {}});
  };

  // Any state but 'accepted' keeps the form and its text, so a suggestion that failed can be sent
  // again without typing it anew.
  const content =
    state === 'accepted' ? (
      <QVText numberOfLines={2} style={getStyle(styles.thanks)}>
        {lang('offerNews.sendSuccess')}
      </QVText>
    ) : (
      <>
        <QVText style={getStyle(styles.text)}>{lang('offerNews.description')}</QVText>
        <DebouncedTouchable
          aria-expanded={isExplained}
          debounce={0}
          hitSlop={10}
          onPress={() => setExplained(!isExplained)}
          style={getStyle(styles.row)}
        >
          <QVText style={getStyle(styles.question)}>{lang('offerNews.info.title')}</QVText>
          <Icon name={isExplained ? 'chevron_up' : 'chevron_down'} size={10} color={getColor('dark_light')} />
        </DebouncedTouchable>
        {isExplained ? (
          <QVText style={[getStyle(styles.text), {marginTop: 8}]}>
            {lang('offerNews.info.description')}
          </QVText>
        ) : null}
        <View style={getStyle(styles.field)}>
          <QVInput
            multiline
            keyboardType="default"
            autoCapitalize="none"
            tooltip={lang('offerNews.link.title')}
            value={text}
            onInput={({data}) => setText(data)}
          />
        </View>
        <Button text={lang('feedback.send')} onPress={suggest} style={{alignSelf: 'center'}} />
      </>
    );
  // The card takes at most 85% of the window, 680 of 800 for example. The notice is inside the
  // card, since its absolute position is measured from there.
  return (
    <BottomSheet hideModal={hideModal}>
      <View
        style={[
          getStyle(styles.card),
          {maxHeight: height * 0.85, paddingBottom: 60 + utils.getBottomInset() / 1.5},
        ]}
      >
        <ModalPull text={lang('similar.add')} />
        {content}
        {refused ? (
          <Popup text={lang('offerNews.error.noValidLink')} style={getStyle(styles.notice)} />
        ) : null}
      </View>
    </BottomSheet>
  );
}

/**
 * `notice` is taken out of the layout, so the form doesn't jump when it appears or goes.
 */
const styles = styleTable({
  card: {
    paddingHorizontal: 24,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: 'defaultBackground',
  },
  thanks: {
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(700),
    color: 'dark_white',
    textAlign: 'center',
    marginTop: 24,
  },
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_light', marginTop: 16},
  row: {flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 8, marginTop: 16},
  question: {fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'dark_light'},
  field: {marginVertical: 24},
  notice: {position: 'absolute', bottom: 104, alignSelf: 'center'},
});
