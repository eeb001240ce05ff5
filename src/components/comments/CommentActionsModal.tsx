/*
 * Shows one comment in a bottom sheet, as a short preview above either the possible actions or the
 * reasons for a report. The outer component draws nothing without a comment and keys the sheet by
 * its id, so the reporting step and the picked reason start afresh for another comment.
 * commentActions decides from the comment and the user's id which rows appear and which of them
 * can be pressed. Edit and delete close the sheet and hand the comment to the parent. Report keeps
 * the sheet open and changes its content, and its data goes out once a reason has been picked.
 */
import {useState} from 'react';
import {useWindowDimensions, View} from 'react-native';
import {BottomSheet} from '#/components/frames/BottomSheet';
import {ModalPull} from '#/components/frames/ModalPull';
import {ComplaintReasons} from '#/components/news/article/ComplaintForm';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import type {IconName} from '#/icons/names';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {styleTable} from '#/theme/styleTable';
import {font, type ThemeKey} from '#/theme/theme';
import type {TextKey} from '#/translations';
import type {CommentItem, CommentReport} from '#/types/comments';
import type {ClaimTopic} from '#/types/selvar';
import {utils} from '#/utils';
import {Comment} from './Comment';
import {commentActions, type CommentAction} from './commentActions';
import type {Commented} from './commented';

type SheetProps = {
  comment: CommentItem;
  newsData: Commented;
  selvar?: boolean;
  /** The reasons for a report. */
  complaintsList: ClaimTopic[];
  hideModal: () => void;
  onPressEdit: (comment: CommentItem) => void;
  onDeleteComment: (comment: CommentItem) => void;
  reportComment: (report: CommentReport) => void;
};

/**
 * The comment is left out because the wrapper fills it in from editItem; the other props pass
 * through unchanged.
 */
type Props = Omit<SheetProps, 'comment'> & {
  /** The comment acted on; null while the sheet is closed. */
  editItem: CommentItem | null;
};

/** What can be done with a comment. Every opening begins anew. */
export const CommentActionsModal = ({editItem, ...rest}: Props) =>
  editItem && <CommentSheet key={editItem.id} comment={editItem} {...rest} />;

/**
 * Being a Record over CommentAction, it fails the type check when a new action has no row here;
 * the same holds for acts below.
 */
const rows: Record<CommentAction, {icon: IconName; color: ThemeKey; text: TextKey}> = {
  report: {icon: 'info', color: 'dark_white', text: 'news.reportProblem'},
  edit: {icon: 'edit_square', color: 'dark_white', text: 'user.editComment'},
  delete: {icon: 'trash_circled', color: 'qvRed', text: 'user.deleteComment'},
};

function CommentSheet({
  comment,
  newsData,
  selvar,
  complaintsList,
  hideModal,
  onPressEdit,
  onDeleteComment,
  reportComment,
}: SheetProps) {
  const {getColor, getStyle, lang} = useApp();
  const {height} = useWindowDimensions();
  const ownId = useAppSelector(selectors.userId);
  const [isReporting, setReporting] = useState(false);
  // It outlives a step back to the actions: whoever picks a reason, goes back and opens the report
  // again finds it still picked.
  const [picked, setPicked] = useState<ClaimTopic | null>(null);

  // The sheet is hidden first, so what the parent sets in act comes after its own closing. The
  // comment is the one from this render, so act still receives it although the parent may have
  // emptied editItem by then.
  const closeFor = (act: (comment: CommentItem) => void) => () => {
    hideModal();
    act(comment);
  };
  const acts: Record<CommentAction, () => void> = {
    // No hideModal here: the sheet has to stay mounted, since isReporting and picked live in it.
    report: () => setReporting(true),
    edit: closeFor(onPressEdit),
    delete: closeFor(onDeleteComment),
  };
  // Without a picked reason it returns before hiding anything, so the form stays open. Otherwise
  // the reason's name travels as the message and its id as claimId.
  const report = () => {
    if (!picked) return;
    hideModal();
    reportComment({commentId: comment.id, message: picked.name, claimId: picked.id});
  };

  // Both views spread the same props. The const assertion keeps place as the literal 'actions',
  // where a plain string would not fit Comment's type; with that place Comment draws neither
  // reactions nor the foot with its reply link.
  const preview = {item: comment, newsData, selvar, place: 'actions'} as const;
  return (
    <BottomSheet hideModal={hideModal}>
      <View
        style={[
          getStyle(styles.card),
          {maxHeight: height * 0.9, paddingBottom: utils.getBottomInset() || 24},
        ]}
      >
        {isReporting ? (
          <>
            <ModalPull text={lang('news.reportProblem')} onBack={() => setReporting(false)} />
            <ComplaintReasons reasons={complaintsList} picked={picked} onPick={setPicked} onNext={report}>
              <Comment {...preview} style={getStyle(styles.aboveReasons)} />
            </ComplaintReasons>
          </>
        ) : (
          <>
            <ModalPull />
            <Comment {...preview} />
            {commentActions(comment, ownId).map(({action, isEnabled}) => {
              // The row's look comes from rows and its effect from acts, both looked up by the
              // same action.
              const {icon, color, text} = rows[action];
              return (
                <DebouncedTouchable
                  key={action}
                  disabled={!isEnabled}
                  debounce={0}
                  onPress={acts[action]}
                  style={[getStyle(styles.row), !isEnabled && {opacity: 0.5}]}
                >
                  <Icon name={icon} size={15} color={getColor(color)} />
                  <QVText style={getStyle(styles.label)}>{lang(text)}</QVText>
                </DebouncedTouchable>
              );
            })}
          </>
        )}
      </View>
    </BottomSheet>
  );
}

const styles = styleTable({
  card: {
    paddingHorizontal: 16,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: 'defaultBackground',
  },
  aboveReasons: {width: '100%', marginBottom: 8},
  row: {flexDirection: 'row', alignItems: 'center', minHeight: 48, gap: 16, paddingHorizontal: 12},
  label: {flexShrink: 1, fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'dark_white'},
});
