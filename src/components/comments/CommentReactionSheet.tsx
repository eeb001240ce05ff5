/*
 * Shows a comment in a sheet with the kinds of reactions below it, in one of two modes. An
 * ordinary user picks a kind, which is sent through reactToComment and closes the sheet. A
 * moderator gets chips whose marks gather in local state, and one request is built from them after
 * the sheet has hidden. A comment that is too old keeps the sheet open and brings up a bubble
 * instead.
 */
import {useState} from 'react';
import {useWindowDimensions, View} from 'react-native';
import {InfoBubble} from '#/components/layout/InfoBubble';
import {useReactions} from '#/components/reactions/ownReaction';
import {ReactIcon} from '#/components/reactions/ReactIcon';
import {ReactionSheet} from '#/components/reactions/ReactionSheet';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {commentReactionsModRequestAction} from '#/store/slices/interactions';
import {store} from '#/store/store';
import {styleTable} from '#/theme/styleTable';
import type {ReactionSummary} from '#/types/comments';
import {utils} from '#/utils';
import {Comment} from './Comment';
import {
  isOldToReact,
  isOwnComment,
  moderates,
  reactionTargetOf,
  reactToComment,
  type ReactedComment,
} from './commentReactions';
import {ModeratorChip} from './ModeratorChip';
import {markingRequest} from './moderatorMarks';

type Props = ReactedComment & {isVisible: boolean; hideModal: () => void};

/**
 * One shared object, so that the fallback for a comment without marks keeps the same reference
 * from render to render.
 */
const nothing: ReactionSummary = {};

/** The comment with the reactions to choose from; moderators set their counts instead, which is sent at the end. */
export function CommentReactionSheet({isVisible, hideModal, ...reacted}: Props) {
  const {comment, newsData, selvar} = reacted;
  const {getStyle, lang} = useApp();
  const kinds = useAppSelector(({app}) => app.init_response_data?.commentReactions) ?? [];
  const known =
    useAppSelector(({interactions}) => interactions.mod_reactions_by_comment[comment.id]) ?? nothing;
  const isModerator = useAppSelector(state => moderates(state, selvar));
  const {counts, own} = useReactions(reactionTargetOf(reacted));
  // Null until a moderator touches a chip, and then it holds just the touched codes. For the
  // others the chips fall back: with a count of 5 and a known mark of 2 a chip starts with these
  // two numbers, and once 3 is marked it shows 3 for both.
  const [marks, setMarks] = useState<ReactionSummary | null>(null);
  const [isTooLate, setTooLate] = useState(false);

  const choose = (code: string) => {
    // Checked at the press, because the comment may pass the age limit while the sheet is open. It
    // comes first and returns before hideModal, otherwise the bubble would vanish with the sheet.
    if (isOldToReact(comment)) return setTooLate(true);
    // The user's own comment gets a notice in place of a reaction, and the sheet closes all the
    // same.
    if (isOwnComment(comment)) utils.informUser({type: 'neutral', message: lang('reaction.reactSelf')});
    else reactToComment(reacted, code, own === code);
    hideModal();
  };
  // Runs when the sheet has hidden, so several changes to the chips end in one request. It runs
  // for ordinary users too, whose marks are still null; nothing is dispatched when markingRequest
  // returns no request.
  const sendMarks = () => {
    // The codes of all kinds are passed along, since marks alone lacks those that were not
    // touched.
    const codes = kinds.map(({code}) => code);
    const request = markingRequest({commentId: comment.id, codes, counts, known, marks});
    if (request) store.dispatch(commentReactionsModRequestAction(request));
  };
  return (
    <ReactionSheet
      isVisible={isVisible}
      title={lang('reaction.comment.yours')}
      signIn={lang('reaction.comment.signin')}
      hideModal={hideModal}
      onModalHide={sendMarks}
      bubble={isTooLate ? <TooLate onClose={() => setTooLate(false)} /> : null}
    >
      <Comment item={comment} newsData={newsData} selvar={selvar} place="picker" />
      <View role={isModerator ? 'group' : 'radiogroup'} style={getStyle(styles.row)}>
        {kinds.map(({code, icon}) =>
          isModerator ? (
            <ModeratorChip
              key={code}
              name={utils.capitalize(code)}
              icon={icon}
              count={marks?.[code] ?? counts[code] ?? 0}
              mark={marks?.[code] ?? known[code] ?? 0}
              onMark={mark => setMarks({...marks, [code]: mark})}
            />
          ) : (
            <ReactIcon
              key={code}
              label={utils.capitalize(code)}
              icon={icon}
              count={Math.max(0, counts[code] ?? 0)}
              isOwn={own === code}
              onPress={() => choose(code)}
            />
          ),
        )}
      </View>
    </ReactionSheet>
  );
}

/** Says below the card that the comment is too old. */
function TooLate({onClose}: {onClose: () => void}) {
  const {lang} = useApp();
  // Leaves 100 free across the window: at a width of 390 the bubble is 290 wide. Box and content
  // get the same width.
  const width = useWindowDimensions().width - 100;
  return (
    <InfoBubble
      tooltipText={lang('reaction.oldComment')}
      onClose={onClose}
      style={{top: '100%', alignSelf: 'center', width}}
      contentStyle={{width}}
      addIconStyle={{alignSelf: 'center', end: 0}}
    />
  );
}

const styles = styleTable({
  row: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8},
});
