import type {RootState} from '../store';

// The signed-in user.

export const isSignedIn = ({user}: RootState) => Object.keys(user.auth_payload ?? {}).length > 0;
