/*
 * Shows a comment card for each state a comment can be given here, and buttons that open the sheet
 * of reactions. What isn't passed as a prop goes through the store: on mounting, CommentCards puts
 * in the reaction icons, the signed-in user, the blacklist and the counts by comment id. The ids
 * therefore tie the cards, the sheets and the counts together. The store is shared, so these
 * values stay there after the page is left.
 */
import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {Comment, type CommentProps} from '#/components/comments/Comment';
import {CommentReactionSheet} from '#/components/comments/CommentReactionSheet';
import {Button} from '#/components/touch/Button';
import {appReducerSetParam} from '#/store/slices/app';
import {reactionsByCommentSetAction, setUserCommentReactionsAction} from '#/store/slices/interactions';
import {userReducerSetParam} from '#/store/slices/user';
import {store} from '#/store/store';
import type {CommentItem} from '#/types/comments';
import {utils} from '#/utils';
import {Section} from './Section';

/**
 * Avatars and reaction icons come from a server on this machine and can't load unless it runs.
 */
const pictures = 'http://localhost:4100/pictures';
const codes = ['like', 'love', 'laugh', 'wow', 'sad', 'angry'];
const ada = {id: 1, nickname: 'Ada', rating: 62, avatar: `${pictures}/avatars/1.png`};
const boris = {id: 2, nickname: 'Boris', rating: 12, mainReaction: {reactionCode: 'wow', value: 7}};
/**
 * Blocked by a field of the author, while Dora below is blocked through the user's own blacklist.
 * These are two separate cases.
 */
const barred = {id: 3, nickname: 'Carl', blocked: true, avatar: ada.avatar};
/**
 * Keeps Ada's id, which is also that of the signed-in user.
 */
const long = {...ada, nickname: 'Somebody with quite a long name for a nickname'};
const blocked = {id: 4, nickname: 'Dora'};

const HOUR = 3600;
const story = 'Fees were lower last week, and nobody wrote about it. ';
const newsData = {id: 1, link: 'https://cointimes.example/news/1'};

/**
 * The age is counted back from the moment of the call: 30 hours give a date 108,000 seconds ago.
 * `more` comes last, so it can replace any of the defaults.
 */
const written = (id: number, hoursAgo: number, more: Partial<CommentItem> = {}): CommentItem => ({
  id,
  date: utils.currentSeconds() - hoursAgo * HOUR,
  content: 'The upgrade lowers fees for small transfers only.',
  author: boris,
  ...more,
});
const toComment = {id: 1, content: story, author: ada};

/**
 * The keys serve as headings. An item's id picks its counts from `reactions`, so changing one can
 * take them away.
 */
const cards: Record<string, Partial<CommentProps> & {item: CommentItem}> = {
  usual: {item: written(1, 1)},
  'answer, edited': {item: written(2, 2, {author: long, toComment, edited: true})},
  'old, without reactions': {
    item: written(3, 30, {author: barred, toComment: {...toComment, author: barred}}),
  },
  deleted: {item: written(4, 30, {deleted: true, content: '', edited: true})},
  long: {item: written(5, 3, {content: story.repeat(14)})},
  'of a blocked user': {item: written(6, 3, {author: blocked})},
  'under edit': {item: written(7, 0, {author: ada}), editing: true},
  answered: {item: written(8, 0), replying: true},
  'in the list of its author': {item: written(9, 30, {author: ada}), place: 'profile'},
  'above its actions': {item: written(10, 1, {content: story.repeat(9)}), place: 'actions'},
};
/**
 * By comment id. Card 3 has no entry on purpose, as its title says; 1450 tries a count in the
 * thousands and -2 one below zero.
 */
const reactions = {
  1: {like: 12, love: 5, laugh: 2, sad: 1},
  2: {love: 1450},
  4: {wow: -2, sad: 1},
  9: {like: 3, wow: 4},
};

/**
 * The ids 1, 7 and 9 are also used by cards, so a sheet and the card with its id share their
 * counts in the store.
 */
const sheets: Record<string, CommentItem> = {
  Choice: written(1, 1, {content: story.repeat(9)}),
  'Own comment': written(7, 0, {author: ada}),
  'Old comment': written(9, 30),
};

/** Comments in all their states, and the choice of reactions. */
export function CommentCards() {
  const [comment, setComment] = useState<CommentItem | null>(null);
  // Kept apart from the comment, so that closing only hides the sheet: it stays mounted with its
  // comment while it goes.
  const [isVisible, setVisible] = useState(false);
  // Runs once, after the first drawing, so the cards are first drawn with whatever the store held
  // before.
  useEffect(() => {
    const commentReactions = codes.map(code => ({code, icon: `${pictures}/reactions/${code}.png`}));
    // Spreads the present start data first, so only commentReactions is replaced and the rest
    // survives.
    const value = {...store.getState().app.init_response_data, commentReactions};
    store.dispatch(appReducerSetParam({key: 'init_response_data', value}));
    store.dispatch(userReducerSetParam({key: 'auth_payload', value: ada}));
    store.dispatch(userReducerSetParam({key: 'user_blacklist', value: [blocked.id]}));
    store.dispatch(reactionsByCommentSetAction({values: reactions}));
    store.dispatch(setUserCommentReactionsAction({1: 'love'}));
  }, []);
  // Sets the moderator flag at every opening, so that it can't linger from the sheet shown before.
  // The flag is in place before the sheet becomes visible.
  const show = (shown: CommentItem, isModerator: boolean) => {
    store.dispatch(appReducerSetParam({key: 'is_moderator', value: isModerator}));
    setComment(shown);
    setVisible(true);
  };
  // For handlers whose effect doesn't matter here. Cards with a `place` get no onEdit at all, and
  // a card's own props win, as they are spread last.
  const done = () => {};
  return (
    <>
      <Section title="Reactions">
        {Object.entries(sheets).map(([name, shown]) => (
          <Button key={name} text={name} onPress={() => show(shown, false)} />
        ))}
        <Button text="For moderators" onPress={() => show(sheets.Choice, true)} />
      </Section>
      {Object.entries(cards).map(([name, card]) => (
        <Section key={name} title={name}>
          <View style={{width: '100%'}}>
            <Comment
              newsData={newsData}
              onEdit={card.place ? undefined : done}
              onPressNickname={done}
              onPressCitation={done}
              {...card}
            />
          </View>
        </Section>
      ))}
      {comment ? (
        <CommentReactionSheet
          key={comment.id}
          comment={comment}
          newsData={newsData}
          selvar={false}
          isVisible={isVisible}
          hideModal={() => setVisible(false)}
        />
      ) : null}
    </>
  );
}
