/*
 * Shows one post and is always in one of three states: the post is there, it is missing, or
 * neither is known yet and the loader stands. usePost decides which, and the header's dots and the
 * actions appear only together with a post. Whether the menu is open is held here, because the
 * header opens it and PostActions closes it.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {View} from 'react-native';
import {useSelvarStart} from '#/components/posts/useSelvarStart';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {BlockLoader} from '#/components/loaders/BlockLoader';
import {ArticleEmpty} from '#/components/news/article/ArticleEmpty';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {useAppDispatch} from '#/store/hooks/useAppSelector';
import {selvarPostViewedRequestAction} from '#/store/slices/selvar';
import {styleTable} from '#/theme/styleTable';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {PostActions} from './PostActions';
import {ReadPost} from './ReadPost';
import {usePost} from './usePost';

type Props = ScreenProps<'SelvarReadPostScreen'>;

/** One post with its comments. Another post begins anew. */
export const SelvarReadPostScreen = (props: Props) => <Reader key={props.route.params.item.id} {...props} />;

function Reader({route, navigation}: Props) {
  // Passed on as the very object of the route: usePost runs its effect when this reference changes
  // and compares it to tell a missed opening. A copy made in each render would start the loading
  // again each time.
  const opened = route.params;
  const {getStyle} = useApp();
  const dispatch = useAppDispatch();
  const {post, isMissing} = usePost(opened);
  const [isOpen, setOpen] = useState(false);
  useSelvarStart({guestsToo: true});
  useScreenView({Name: 'SelvarPost'});

  // An effect event, so the clean-up below can use it without listing the id as a dependency.
  const countView = useEffectEvent(() => {
    dispatch(selvarPostViewedRequestAction({post_id: opened.item.id}));
  });
  // The effect does nothing on mount and returns the count as its clean-up, so a view is counted
  // when the reader goes. Opening another post changes the key, which removes this reader and
  // counts the view under the old id.
  useEffect(() => () => countView(), []);

  return (
    <ScreenWrapper
      behavior="height"
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      style={getStyle(styles.screen)}
    >
      <Header onBack={navigation.goBack} onDots={post ? () => setOpen(true) : undefined} />
      <View style={{flex: 1}}>
        {post ? <ReadPost post={post} opened={opened} /> : null}
        {isMissing ? <ArticleEmpty onBack={navigation.goBack} /> : null}
      </View>
      {post || isMissing ? null : <BlockLoader type="article" />}
      {post ? <PostActions post={post} isOpen={isOpen} hideModal={() => setOpen(false)} /> : null}
    </ScreenWrapper>
  );
}

const styles = styleTable({screen: {flex: 1, backgroundColor: 'contentBackground'}});
