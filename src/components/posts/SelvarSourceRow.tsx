/*
 * Sets the author of a post beside a follow button in one row. The author part gets the whole
 * author and the callback for opening, while the button gets just the id and the nickname.
 */
import {View} from 'react-native';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {PostAuthor, type PostAuthorProps} from './PostAuthor';
import {SelvarFollowButton} from './SelvarFollowButton';

/** The author of an opened post, who can be followed. */
export function SelvarSourceRow({author, onOpen}: PostAuthorProps) {
  const {getStyle} = useApp();
  return (
    <View style={getStyle(styles.row)}>
      <PostAuthor author={author} onOpen={onOpen} />
      <SelvarFollowButton id={author.id} nickname={author.nickname} size={32} />
    </View>
  );
}

const styles = styleTable({row: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8}});
