import type {ScreenProps} from '#/types/navigation';
import {BlockedAuthors} from './BlockedAuthors';
import {PeopleOfUser} from './PeopleOfUser';

/** Who follows a user, whom a user follows, or whom the reader has blocked. */
export function SelvarAuthorsScreen({navigation, route: {params}}: ScreenProps<'SelvarAuthorsScreen'>) {
  if (params.type === 'blocked') return <BlockedAuthors onBack={navigation.goBack} />;
  return <PeopleOfUser {...params} onBack={navigation.goBack} />;
}
