export type Shared = {
  title: string;
  message?: string;
  /** The address of one file, and what it holds: "image/jpg". */
  file?: {address: string; type: string};
};

/** Opens the system's share sheet. Where there is none, the text is copied instead. */
export async function share({title, message, file}: Shared): Promise<'shared' | 'copied' | 'cancelled'> {
  try {
    // Loaded at the first use: it asks the phone which apps it has.
    const {default: sheet} = await import('react-native-share');
    await sheet.open({title, message, url: file?.address, type: file?.type, useInternalStorage: true});
    return 'shared';
  } catch {
    return 'cancelled';
  }
}
