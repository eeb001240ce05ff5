import {View} from 'react-native';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import type {SelvarAuthor} from '#/types/selvar';
import {PostAuthor} from './PostAuthor';
import {SelvarFollowButton} from './SelvarFollowButton';

/** The author of an opened post, who can be followed. */
export function SelvarSourceRow({author}: {author: SelvarAuthor}) {
  const {getStyle} = useApp();
  return (
    <View style={getStyle(styles.row)}>
      <PostAuthor author={author} />
      <SelvarFollowButton id={author.id} nickname={author.nickname} size={32} />
    </View>
  );
}

const styles = styleTable({row: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8}});
