import {useEffect, useEffectEvent, type ComponentProps} from 'react';
import {CommentInput} from '#/components/comments/CommentInput';
import {NewsCommentsMain} from '#/components/comments/NewsCommentsMain';
import {useComments} from '#/components/comments/useComments';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {ArticleBody} from './ArticleBody';
import {ArticleText} from './ArticleText';
import {useSteadyScroll} from './useSteadyScroll';
import {useWayToComments} from './useWayToComments';

type Props = Pick<ComponentProps<typeof ArticleBody>, 'article' | 'onSimilar' | 'onReact'> &
  Pick<ComponentProps<typeof ArticleText>, 'onReady' | 'onError'> & {
    /** The text has its height. */
    isReady: boolean;
    /** Begins at the comments. */
    toComments?: boolean;
  };

/** Until a text that has its height has moved what stands below it; in milliseconds. */
const LAYING_OUT = 100;

/** An article in the app's own look, with its comments below it. */
export function ParsedArticle({article, isReady, toComments, onReady, onError, ...body}: Props) {
  const {getStyle} = useApp();
  const comments = useComments({newsData: article, invertedLoading: true});
  const {list, pages} = comments;

  const scrollTo = (offset: number, animated: boolean) => list.current?.scrollToOffset({offset, animated});
  const way = useWayToComments({scrollTo, isLoaded: pages.items.length > 0 || !pages.isLoading});
  const steady = useSteadyScroll(offset => way.isOnWay() || scrollTo(offset, false));

  const begin = useEffectEvent(() => toComments && way.go(false));
  useEffect(() => {
    if (!isReady) return;
    const timer = setTimeout(begin, LAYING_OUT);
    return () => clearTimeout(timer);
  }, [isReady]);

  return (
    <>
      <NewsCommentsMain
        comments={comments}
        onContentSizeChange={() => {
          steady.onContentSizeChange();
          way.onContentSizeChange();
        }}
        onScroll={event => {
          steady.onScroll(event);
          way.onScroll(event);
        }}
      >
        <ArticleBody
          {...body}
          isParsed
          article={article}
          onComments={() => way.go(true)}
          onLayout={way.onBodyLayout}
        >
          {article.content ? (
            <ArticleText
              article={article}
              isParsed
              onReady={onReady}
              onGrow={steady.onGrow}
              onLayout={steady.onTextLayout}
              onError={onError}
            />
          ) : null}
        </ArticleBody>
      </NewsCommentsMain>
      <CommentInput
        {...comments.input}
        onFocusCallback={() => comments.isBusy || way.isThere() || way.go(false)}
        style={getStyle(styles.input)}
      />
    </>
  );
}

const styles = styleTable({input: {position: 'absolute', bottom: 16, alignSelf: 'center'}});
