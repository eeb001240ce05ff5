/*
 * Lays out a loaded post from top to bottom: its info row, header picture, blocks and reactions,
 * with all of it placed inside the list that shows the comments. One reading object from
 * useReading ties these together: the list takes it whole, the wrapper of the body reports its
 * layout to it, and the comment button calls its toComments. A picture tapped in the blocks is
 * kept in state here and shown by the modal beside the list.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {ReadingList} from '#/components/comments/ReadingList';
import {useReading} from '#/components/comments/useReading';
import {NewsHeaderPicture} from '#/components/news/article/NewsHeaderPicture';
import {NewsInfoRow} from '#/components/news/article/NewsInfoRow';
import {ImageModal} from '#/components/pictures/ImageModal';
import {PostBlocks} from '#/components/posts/blocks/PostBlocks';
import {SelvarSourceRow} from '#/components/posts/SelvarSourceRow';
import {ReactionsBlock} from '#/components/reactions/ReactionsBlock';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import type {SelvarPost} from '#/types/selvar';

/**
 * The post is never null here: the screen renders this component only once usePost has one.
 */
type Props = {
  post: SelvarPost;
  /** How the reader was opened: each time it may be for the comments. */
  opened: {toComments?: boolean};
};

/** A post with everything that stands around its body, and its comments below it. */
export function ReadPost({post, opened}: Props) {
  const {open} = useApp();
  // The selector gives a boolean, so a change of the state renders this component again only when
  // the answer itself changes.
  const authorIsSelf = useAppSelector(state => selectors.userId(state) === post.author.id);
  // Ready from the first render, since the post is already there as a prop. The opened object is
  // handed on as it came, so that a new opening can be told from an old one.
  const reading = useReading({newsData: post, selvar: true, isReady: true, opened});
  // The picture shown in the modal; null means none. PostBlocks sets it and closing the modal
  // clears it.
  const [picture, setPicture] = useState<string | null>(null);
  // Both ways to react, from the header picture and from the reactions block, give this same name.
  const fromScreen = 'Selvar Post';
  return (
    <>
      <ReadingList reading={reading}>
        <View onLayout={reading.way.onBodyLayout}>
          <NewsInfoRow
            detailed
            newsData={post}
            author={<SelvarSourceRow author={post.author} />}
            style={styles.info}
          />
          <NewsHeaderPicture
            selvar
            withPreview
            selectablePreview
            newsData={post}
            authorIsSelf={authorIsSelf}
            commentCount={post.numComments}
            onComment={reading.toComments}
            onReact={newsData =>
              open({type: 'react', value: {selvar: true, newsData, isVisible: true, fromScreen}})
            }
          />
          <View style={post.announcement ? styles.gap : undefined}>
            <PostBlocks blocks={post.blocks} onPicture={setPicture} />
          </View>
          <ReactionsBlock selvar newsData={post} fromScreen={fromScreen} />
        </View>
      </ReadingList>
      <ImageModal image={picture} onClose={() => setPicture(null)} />
    </>
  );
}

/**
 * The gap above the blocks is used only when the post has an announcement; otherwise they follow
 * the header picture directly.
 */
const styles = StyleSheet.create({
  info: {paddingHorizontal: 16, paddingBottom: 16},
  gap: {marginTop: 8},
});
