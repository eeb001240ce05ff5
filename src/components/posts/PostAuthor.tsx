import {Pressable} from 'react-native';
import {UserAvatar} from '#/components/people/UserAvatar';
import {UserTagsRow} from '#/components/people/UserTagsRow';
import {useApp} from '#/components/useApp';
import {navigationRef} from '#/platform/exchange/navigation';
import {styleTable} from '#/theme/styleTable';
import type {SelvarAuthor} from '#/types/selvar';

export type PostAuthorProps = {
  author: SelvarAuthor;
  /** The profile is about to open: what lies over all screens must give way. */
  onOpen?: () => void;
};

/** Who wrote a post; a tap leads to the profile. */
export function PostAuthor({author, onOpen}: PostAuthorProps) {
  const {getStyle} = useApp();
  const {id, nickname, avatar} = author;
  const press = () => {
    onOpen?.();
    navigationRef.navigate('UserInfoScreen', {id});
  };
  return (
    // The picture is what a screen reader or the keyboard reaches; the badges have a button of their own.
    <Pressable accessible={false} tabIndex={-1} onPress={press} style={getStyle(styles.row)}>
      <UserAvatar size={36} userId={id} userPic={avatar} nickname={nickname} onPress={press} />
      <UserTagsRow bottomTags data={author} />
    </Pressable>
  );
}

const styles = styleTable({row: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8}});
