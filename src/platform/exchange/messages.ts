/** A short strip with a text for the user. */
export type Message = {
  type: 'success' | 'danger' | 'warning' | 'neutral';
  /** Already translated. */
  message: string;
  /** Hides by itself after `duration` milliseconds. */
  autoHide: boolean;
  duration: number;
  animated: boolean;
  position: {top?: number; bottom?: number; left?: number; right?: number};
};

type Host = (message: Message) => void;
let host: Host | null = null;

/** Hands the strip to the host that draws them; without one it is dropped. */
export const showMessage: Host = message => host?.(message);

/** Makes a host draw the strips; returns what ends this. */
export function hostMessages(show: Host) {
  host = show;
  return () => {
    if (host === show) host = null;
  };
}
