/*
 * Places the article and its comments in one scrolling list. `useReading` ties them together: it
 * is told the layout of the body and of the text and the growth of the text, and gives the way to
 * the comments.
 */
import type {ComponentProps} from 'react';
import {ReadingList} from '#/components/comments/ReadingList';
import {useReading} from '#/components/comments/useReading';
import {ArticleBody} from './ArticleBody';
import {ArticleText} from './ArticleText';

type Props = Pick<ComponentProps<typeof ArticleBody>, 'article' | 'onSimilar' | 'onReact'> &
  Pick<ComponentProps<typeof ArticleText>, 'onReady' | 'onError'> &
  Pick<Parameters<typeof useReading>[0], 'isReady' | 'opened'>;

/** An article in the app's own look, with its comments below it. */
export function ParsedArticle({article, isReady, opened, onReady, onError, ...body}: Props) {
  // Without content no `ArticleText` is mounted and `onReady` is not called from here, so the
  // caller must pass `isReady` as true for such an article.
  const reading = useReading({newsData: article, isReady, opened});
  const {way, steady, toComments} = reading;
  return (
    <ReadingList reading={reading}>
      <ArticleBody {...body} isParsed article={article} onComments={toComments} onLayout={way.onBodyLayout}>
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
    </ReadingList>
  );
}
