import type {ExportedSettings} from '#/types/settings';
import type {UserData} from '#/types/user';

export type Account = {
  /** As it is kept: pictures without the server's address, and of the favourite coin only its id. */
  user: UserData;
  /** Unix seconds. */
  createdAt: number;
  /** Activity points up to 100. */
  rating: number;
  password?: string;
  moderator?: boolean;
  /** May read, but not comment. */
  banned?: boolean;
  /** Nobody can sign in any more. An account stays "deleted" for some days, in which its owner can restore it. */
  closed?: 'blocked' | 'deleted';
  settings?: Partial<ExportedSettings>;
};
