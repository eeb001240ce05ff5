import type {NotificationType} from '#/types/notifications';
import type {Event} from './texts';

/** An entry as it is kept; its texts are written in the language of the request. */
export type Entry = {
  id: number;
  read: boolean;
  /** Unix seconds. */
  timestamp: number;
  type: NotificationType;
  event: Event;
  /** A person, a coin or a portfolio; for market figures the id. */
  name: string | number;
  value?: {amount: number; unit: string};
  text?: string;
  /** The account that it concerns; without one it is told to whoever uses the device. */
  userId?: number;
};
