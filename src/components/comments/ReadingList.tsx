/*
 * Lays the comment list, a fading strip and the floating input over each other, and links them to
 * the reading position. Scrolling and size changes of the list go to both steady and way. Focusing
 * the input calls way.go only if the comments aren't busy and way isn't there already.
 */
import type {ReactElement} from 'react';
import {BottomOpacity} from '#/components/layout/BottomOpacity';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {CommentInput} from './CommentInput';
import {NewsCommentsMain} from './NewsCommentsMain';
import type {Reading} from './useReading';

type Props = {
  reading: Reading;
  /** What is read; it tells `way.onBodyLayout` its height. */
  children: ReactElement;
};

/** What is read, what people say about it, and the input over both. */
export function ReadingList({reading: {comments, way, steady}, children}: Props) {
  const {getStyle} = useApp();
  return (
    <>
      <NewsCommentsMain
        comments={comments}
        onContentSizeChange={() => {
          // NewsComments calls this before its own handling of the same change, and likewise with
          // onScroll.
          steady.onContentSizeChange();
          way.onContentSizeChange();
        }}
        onScroll={event => {
          steady.onScroll(event);
          way.onScroll(event);
        }}
      >
        {children}
      </NewsCommentsMain>
      <BottomOpacity style={getStyle(styles.strip)} />
      <CommentInput
        {...comments.input}
        onFocusCallback={() => comments.isBusy || way.isThere() || way.go(false)}
        style={getStyle(styles.input)}
      />
    </>
  );
}

const styles = styleTable({
  strip: {height: 30},
  input: {position: 'absolute', bottom: 16, alignSelf: 'center'},
});
