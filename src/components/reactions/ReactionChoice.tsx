/*
 * Lists the reactions on offer for an article or post with their counts, and turns a choice into a
 * request. Counts and own reaction come from useReactions; the choice goes out through
 * sendReaction, and new numbers return by way of the store. Points for a new reaction to an
 * article are started here, by drawing OnScreenPosMeasurer for a moment.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {store} from '#/store/store';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';
import {OnScreenPosMeasurer} from './OnScreenPosMeasurer';
import {sendReaction, useReactions} from './ownReaction';
import {ReactIcon} from './ReactIcon';
import type {ReactionTarget} from './reactionTargets';
import {reportReaction} from './reportReaction';

/** What is reacted to: an article with its address, or a post with its author. */
export type Reacted = {id: number; link?: string; author?: {id: number}};

type Props = {
  newsData: Reacted;
  selvar?: boolean;
  fromScreen?: string;
  /** The larger form, under an article. */
  isLarge?: boolean;
  /**
   * Called after a choice, and also when authors are refused a reaction to their own post, so a
   * surrounding sheet closes in both cases.
   */
  onChosen?: () => void;
};

/** How long the points that a reaction earns fly; in milliseconds. */
const FLIGHT = 1000;

/** The server's reactions to choose from; choosing one's own again takes it back. */
export function ReactionChoice({newsData, selvar = false, fromScreen = '', isLarge, onChosen}: Props) {
  const {getStyle, lang} = useApp();
  const articleKinds = useAppSelector(({app}) => app.init_response_data?.articleReactions);
  const postKinds = useAppSelector(state => state.selvar.selvar_init_payload.postReactions);
  const target: ReactionTarget = {kind: selvar ? 'post' : 'article', id: newsData.id};
  const {counts, own} = useReactions(target);
  const [earnsPoints, setEarnsPoints] = useState(false);

  const choose = (code: string) => {
    // Without the test for undefined, a target without an author would match a user without an id,
    // and the choice would be refused.
    const authorId = newsData.author?.id;
    if (authorId !== undefined && authorId === store.getState().user.auth_payload.id) {
      utils.informUser({type: 'neutral', message: lang('selvar.reactionOwnPost')});
      return onChosen?.();
    }
    // ReactIcon calls back after its jump, so `own` is the value from the render in which the chip
    // was pressed.
    const isSame = own === code;
    sendReaction(target, code, isSame);
    // Taking a reaction back earns nothing, switching to another one does. The flight starts when
    // the measurer is laid out, so the flag has to fall again before a later choice can mount it
    // anew.
    if (!selvar && !isSame) {
      setEarnsPoints(true);
      setTimeout(() => setEarnsPoints(false), FLIGHT);
    }
    reportReaction({code, to: 'Post', screen: fromScreen, newsData, selvar});
    onChosen?.();
  };

  const kinds: {name?: string; code: string; icon: string}[] = (selvar ? postKinds : articleKinds) ?? [];
  return (
    <View role="radiogroup" style={getStyle(isLarge ? styles.leading : styles.centred)}>
      {kinds.map(({code, name, icon}) => {
        const isOwn = own === code;
        // The user's own reaction shows at least 1, even where the counts lack it: with counts of
        // `{like: 3}` and an own `love`, the chips show 3 and 1. Others without a count show no
        // number.
        const count = counts[code] || (isOwn ? 1 : 0);
        return (
          <ReactIcon
            key={code}
            name={name}
            icon={icon}
            count={count > 0 ? utils.abbreviateNumber({num: count}) : undefined}
            isOwn={isOwn}
            isLarge={isLarge}
            onPress={() => choose(code)}
          />
        );
      })}
      {earnsPoints ? <OnScreenPosMeasurer adjustY={-50} size={30} /> : null}
    </View>
  );
}

const row = {flexDirection: 'row', flexWrap: 'wrap', gap: 8} as const;

const styles = styleTable({
  leading: row,
  centred: {...row, justifyContent: 'center'},
});
