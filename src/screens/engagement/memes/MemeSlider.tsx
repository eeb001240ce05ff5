/*
 * Lays the memes out in a carousel and joins each slide to the store. Counts and own reactions are
 * read here once and handed down by meme id, so a slide knows nothing of the store. Taps come back
 * up as react, which dispatches and reports, or send, which shares; the index of the slide come to
 * rest goes to onRest.
 */
import {BaseCarousel} from '#/components/paging/BaseCarousel';
import {BaseCarouselItem} from '#/components/paging/BaseCarouselItem';
import {useSpoken} from '#/components/text/useSpoken';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {memesReactionRequestAction} from '#/store/slices/memes';
import type {MemeItem, MemeReaction} from '#/types/memes';
import {utils} from '#/utils';
import {shareMeme} from './memeReports';
import {MemeSlide} from './MemeSlide';

type Props = {memes: MemeItem[]; onRest: (index: number) => void};

/** The memes side by side; the next ones look out from the edges. */
export function MemeSlider({memes, onRest}: Props) {
  const say = useSpoken();
  const dispatch = useAppDispatch();
  // Keyed by meme id, like the own reactions below. A meme without an entry yields undefined,
  // which the slide shows as no number and no reaction.
  const counts = useAppSelector(state => state.memes.memes_reactions);
  const own = useAppSelector(state => state.memes.memes_user_reactions);

  const react = ({id, title}: MemeItem, reaction: MemeReaction | 'reset') => {
    dispatch(memesReactionRequestAction({memeId: id, reaction}));
    const data = {MemeID: id, Reaction: reaction, Language: utils.getLang(), Title: title};
    utils.eventReporter({analyticsEvent: 'MemeReaction', data});
  };
  // Only a link that was copied needs a message; any other outcome ends silently.
  const send = async (meme: MemeItem) => {
    if ((await shareMeme(meme)) === 'copied') utils.informUser({type: 'success', message: say('linkCopied')});
  };
  return (
    <BaseCarousel
      data={memes}
      loop={false}
      windowSize={20}
      mode="parallax"
      modeConfig={look}
      onSnapToItem={onRest}
      style={{flex: 1}}
      renderItem={({item}) => (
        <BaseCarouselItem style={middle}>
          <MemeSlide meme={item} counts={counts[item.id]} own={own[item.id]} onReact={react} onShare={send} />
        </BaseCarouselItem>
      )}
    />
  );
}

const look = {parallaxScrollingOffset: 80, parallaxScrollingScale: 0.95, parallaxAdjacentItemScale: 0.75};
const middle = {alignItems: 'center', justifyContent: 'center'} as const;
