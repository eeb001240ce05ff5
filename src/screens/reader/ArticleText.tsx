/*
 * Shows an article in a web page, either as HTML built from its content or as the address of its
 * source. Links come to `visit`, where `followLink` sorts them into an explanation, a shop, an
 * outside page or a plain load. Pictures and explanations are kept as state and open in modals
 * above the page. A parsed text does not scroll by itself but gets its measured height, as the
 * list around it scrolls.
 */
import {useState} from 'react';
import {StyleSheet, View, type LayoutChangeEvent} from 'react-native';
import {ImageModal} from '#/components/pictures/ImageModal';
import {PageView, type PageVisit} from '#/platform/drawing/pageView';
import {openLink} from '#/platform/exchange/links';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {newsAdvertRequestAction, newsInfolinkPressRequestAction} from '#/store/slices/news';
import type {InfoLink} from '#/types/news';
import type {ReadArticle} from './article';
import {articlePage} from './articlePage';
import {advertisedBy, followLink} from './followLink';
import {InfoLinkModal} from './InfoLinkModal';
import {reportInfoLink, reportOutside} from './readerReports';
import {usePageHeight} from './usePageHeight';

type Props = {
  article: ReadArticle;
  /** The text itself, at its full height; otherwise the page of its source. */
  isParsed: boolean;
  /** The text has its height. */
  onReady: () => void;
  /** The text has grown at a place above its end. */
  onGrow?: (by: number, from: number) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  onError: () => void;
};

/** The page of an article: its pictures open in full size, its links over it or in the browser. */
export function ArticleText({article, isParsed, onReady, onGrow, onLayout, onError}: Props) {
  const dispatch = useAppDispatch();
  const isDark = useAppSelector(({app}) => app.style_params.dark_theme);
  const fontScale = useAppSelector(({app}) => app.style_params.font_size);
  // `isSilent` lets a parsed page scroll by itself after all, while its box keeps `height`. For
  // the page of a source no height is listened to, and the box fills the screen.
  const {height, isSilent, onHeight} = usePageHeight({isWhole: isParsed, onReady, onGrow});
  const [picture, setPicture] = useState<string | null>(null);
  const [info, setInfo] = useState<InfoLink | null>(null);

  const count = (entry: InfoLink, action: 'view' | 'click') => {
    dispatch(newsInfolinkPressRequestAction({article_id: article.id, link_id: entry.id, action}));
    reportInfoLink(entry, action === 'view' ? 'View' : 'GoToLink');
  };
  const openOutside = (url: string) => {
    void openLink(url);
    reportOutside(url);
  };
  // The answer tells the page whether to load the address itself: true for `load` alone, as the
  // other steps are dealt with here. A shop link counts its click and then goes on like an `open`
  // one. An explanation counts as a view when it appears, and as a click only through `follow`.
  const visit = (asked: PageVisit) => {
    const step = followLink(article, isParsed, asked);
    if (step.type === 'info') {
      setInfo(step.entry);
      count(step.entry, 'view');
    }
    if (step.type === 'shop') count(step.entry, 'click');
    if (step.type === 'shop' || step.type === 'open') {
      // An address without an advert gives undefined. Comparing with that, and not testing for
      // truth, lets a place id of 0 be counted.
      const place_id = advertisedBy(article, step.url)?.placeId;
      if (place_id !== undefined) dispatch(newsAdvertRequestAction({place_id, action: 'click'}));
      openOutside(step.url);
    }
    return step.type === 'load';
  };
  // `info` is cleared before the link opens, so the explanation no longer covers the article when
  // the reader returns.
  const follow = (entry: InfoLink) => {
    count(entry, 'click');
    setInfo(null);
    void openLink(entry.link);
  };

  return (
    <>
      <View onLayout={onLayout} style={isParsed ? [styles.text, {height}] : styles.whole}>
        <PageView
          page={
            isParsed
              ? {html: articlePage(article.content, {isDark, fontScale: fontScale ?? 1})}
              : {address: article.link}
          }
          scrolls={!isParsed || isSilent}
          isDark={isDark}
          onHeight={isParsed ? onHeight : undefined}
          onPicture={isParsed ? setPicture : undefined}
          onVisit={visit}
          onError={onError}
        />
      </View>
      <ImageModal image={picture} onClose={() => setPicture(null)} />
      {info ? (
        <InfoLinkModal entry={info} onFollow={() => follow(info)} hideModal={() => setInfo(null)} />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({whole: {flex: 1}, text: {marginTop: 8}});
