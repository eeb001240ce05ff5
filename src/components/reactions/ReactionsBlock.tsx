/*
 * Places the choice of reactions in the page itself, under a heading, or an invitation to sign in
 * for guests. Which of them appears follows the store, so the block changes by itself when the
 * user signs in or out; counting and sending are left to ReactionChoice.
 */
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {ReactionChoice, type Reacted} from './ReactionChoice';
import {SuggestSignIn} from './SuggestSignIn';

type Props = {newsData: Reacted; selvar?: boolean; fromScreen?: string};

/** The reactions under an article or a post, always open. */
export function ReactionsBlock({newsData, selvar = false, fromScreen}: Props) {
  const {getStyle, lang} = useApp();
  const isGuest = useAppSelector(({user}) => !Object.keys(user.auth_payload).length);
  // Neither child gets a callback for closing: there is no sheet here that a choice or the way to
  // the sign-in would have to remove.
  return (
    <View style={getStyle(styles.block)}>
      {isGuest ? (
        <SuggestSignIn row description={lang('reaction.signin')} />
      ) : (
        <>
          <QVText role="heading" style={getStyle(styles.title)}>
            {`${lang(selvar ? 'selvar.postReaction' : 'reaction.yours')}:`}
          </QVText>
          <ReactionChoice isLarge newsData={newsData} selvar={selvar} fromScreen={fromScreen} />
        </>
      )}
    </View>
  );
}

const styles = styleTable({
  block: {padding: 16, gap: 12},
  title: {fontSize: 16, lineHeight: 24, fontFamily: font(600), color: 'dark_white'},
});
