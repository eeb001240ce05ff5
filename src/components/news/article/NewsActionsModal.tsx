/*
 * Runs a bottom sheet through up to three steps: the actions for an article, the reasons for a
 * report, and a free description. The step, the picked reason and the text are kept here, and the
 * forms only show them. Sending closes the sheet first and waits for the result afterwards, so a
 * report that isn't accepted is put away under a name for this article, from where it can be taken
 * back into the state later.
 */
import {useState, type ReactNode} from 'react';
import {useWindowDimensions, View} from 'react-native';
import {BottomSheet} from '#/components/frames/BottomSheet';
import {ModalPull} from '#/components/frames/ModalPull';
import {LoaderOver} from '#/components/loaders/LoaderOver';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import type {RequestEnd} from '#/store/core/requestEnds';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {keepWork, useKeptWork} from '#/store/session/keptWork';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {NewsItem} from '#/types/news';
import {utils} from '#/utils';
import {BookmarkNews} from '../BookmarkNews';
import {ShareNews} from '../ShareNews';
import {articleActions, isOther, nameOf, type ArticleAction, type Reason} from './complaint';
import {ComplaintReasons, OtherProblem} from './ComplaintForm';
import {NewsInfoRow} from './NewsInfoRow';

type Props<R extends Reason> = {
  newsData: Partial<NewsItem> & {id: number; author?: {id: number}};
  /** The row with the author of a post. */
  authorRow?: ReactNode;
  /**
   * True for a post, false for an article. It chooses the actions, colours the report row red and
   * goes into the name for unsent reports.
   */
  selvar?: boolean;
  /** Leaves out what the screen itself offers. */
  shortList?: boolean;
  sharingLink?: string;
  analyticsLink?: string;
  onIgnore?: () => void;
  /**
   * Also used to find the reason of an unsent report again by its name.
   */
  complaintsList: R[];
  /** A report is being sent. */
  sendFetching?: boolean;
  /** Sends the report and tells how that has ended; the sheet is closed by then. */
  sendArticleComplaint: (reason: R, message: string) => Promise<RequestEnd>;
  /**
   * Called before a report goes out, so the sheet may be unmounted while the request still runs.
   */
  hideModal: () => void;
};

/** A report that didn't arrive. */
type Unsent = {reason: string; text: string};

/** What can be done with an opened article or post. It is open while it is mounted. */
export function NewsActionsModal<R extends Reason>({
  newsData,
  authorRow,
  selvar = false,
  shortList = false,
  sharingLink,
  analyticsLink,
  onIgnore,
  complaintsList,
  sendFetching = false,
  sendArticleComplaint,
  hideModal,
}: Props<R>) {
  const {getColor, getStyle, lang} = useApp();
  const {height} = useWindowDimensions();
  const userId = useAppSelector(selectors.userId);
  // Goes from actions to reasons, and on to other only if the picked reason needs a text.
  const [step, setStep] = useState<'actions' | 'reasons' | 'other'>('actions');
  const [picked, setPicked] = useState<R | null>(null);
  const [text, setText] = useState('');

  // Has the kind as well as the id, so post 17 and article 17 don't get each other's unsent
  // report.
  const place = `report of ${selvar ? 'post' : 'article'} ${newsData.id}`;
  // Only the name was kept, so the reason is looked up in the present list, whose own entry the
  // form needs to mark it. If the name is gone from the list, nothing is picked, but the text
  // still comes back.
  const takeBack = (unsent: Unsent) => {
    setPicked(complaintsList.find(reason => nameOf(reason) === unsent.reason) ?? null);
    setText(unsent.text);
  };
  // The flag is true in the two report steps only.
  useKeptWork(place, takeBack, step !== 'actions');

  // Serves the buttons of both report steps. A listed reason goes out from the first one, with its
  // name as the message. The reason that needs a text only opens the next step there, and is sent
  // by the second press, with the text as the message.
  const send = async () => {
    // Nothing is picked yet, or a report is already on its way: a second press must not send it
    // twice.
    if (picked === null || sendFetching) return;
    const needsText = isOther(complaintsList, picked);
    if (needsText && step === 'reasons') return setStep('other');
    // From here on no state of this component is set, as it may be gone. The lines below use the
    // values from the render in which the button was pressed.
    hideModal();
    const end = await sendArticleComplaint(picked, needsText ? text : nameOf(picked));
    // Every end but an accepted one keeps the report. The user is the one from the time of the
    // press, even if the account has changed during the request.
    if (end !== 'accepted') keepWork(place, {reason: nameOf(picked), text} satisfies Unsent, userId);
  };
  // Drops the text but not the picked reason, which is still marked when the reasons are opened
  // again. Going back from the description to the reasons keeps both.
  const backToActions = () => {
    setStep('actions');
    setText('');
  };

  const shared = {id: newsData.id, size: 20, analyticsScreen: 'Post', analyticsLink};
  // Undefined leaves the icon and the label in their usual colour.
  const red = selvar ? getColor('qvRed') : undefined;
  // The type demands a row for every action, so a new action without one doesn't compile. All
  // elements are made here, but only those that articleActions names are mounted, in its order.
  const rows: Record<ArticleAction, ReactNode> = {
    share: <ShareNews {...shared} type="WebWiew" sharingLink={sharingLink} newsTitle={newsData.title} />,
    bookmark: <BookmarkNews {...shared} />,
    ignore: <ActionRow icon="close_octagon" text={lang('selvar.ignore')} onPress={onIgnore} />,
    report: (
      <ActionRow
        icon="info"
        color={red}
        text={lang('news.reportProblem')}
        onPress={() => setStep('reasons')}
      />
    ),
  };
  const isOwn = userId === newsData.author?.id;

  // The card ends at 90% of the window's height. Its lower padding adds two thirds of the bottom
  // inset: an inset of 30 gives 24 + 20 = 44.
  return (
    <BottomSheet hideModal={hideModal}>
      <View
        style={[
          getStyle(styles.card),
          {maxHeight: height * 0.9, paddingBottom: 24 + utils.getBottomInset() / 1.5},
        ]}
      >
        {step === 'actions' ? (
          <>
            <ModalPull />
            <NewsInfoRow newsData={newsData} author={authorRow} />
            {articleActions({selvar, shortList, isOwn}).map(action => (
              <View key={action} style={{marginTop: 26}}>
                {rows[action]}
              </View>
            ))}
          </>
        ) : step === 'reasons' ? (
          <>
            <ModalPull text={lang('news.reportProblem')} onBack={backToActions} />
            <ComplaintReasons
              reasons={complaintsList}
              picked={picked}
              onPick={setPicked}
              onNext={() => void send()}
            />
          </>
        ) : (
          <>
            <ModalPull text={lang('news.reportProblem.other')} onBack={() => setStep('reasons')} />
            <OtherProblem text={text} onText={setText} onSend={() => void send()} />
          </>
        )}
        {sendFetching ? <LoaderOver /> : null}
      </View>
    </BottomSheet>
  );
}

type RowProps = {icon: 'close_octagon' | 'info'; color?: string; text: string; onPress?: () => void};

/**
 * A given colour tints the icon and the label alike.
 */
function ActionRow({icon, color, text, onPress}: RowProps) {
  const {getColor, getStyle} = useApp();
  // The hit slop makes a row of 20 touchable over 44. Rows stand 26 apart, more than the 24 that
  // two neighbours add between them, so their touch areas don't overlap.
  return (
    <DebouncedTouchable debounce={0} hitSlop={12} onPress={onPress} style={getStyle(styles.row)}>
      <Icon name={icon} size={20} color={color ?? getColor('dark_white')} />
      <QVText style={[getStyle(styles.label), color !== undefined && {color}]}>{text}</QVText>
    </DebouncedTouchable>
  );
}

const styles = styleTable({
  card: {
    paddingHorizontal: 24,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: 'defaultBackground',
  },
  row: {flexDirection: 'row', alignItems: 'center'},
  label: {fontSize: 12, lineHeight: 17, fontFamily: font(500), color: 'dark_white', marginStart: 18},
});
