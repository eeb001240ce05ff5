/** Texts that must outlive the app's last moment. Phones write a file before they go on, so they need no such copy. */
export const lastCopy = {
  read: (_key: string): string | null => null,
  write: (_key: string, _text: string): void => {},
  remove: (_key: string): void => {},
};
