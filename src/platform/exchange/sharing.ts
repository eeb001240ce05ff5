export type Shared = {
  title: string;
  message?: string;
  /** The address of one file, and what it holds: "image/jpg". */
  file?: {address: string; type: string};
};

/** Opens the system's share sheet; false when nothing was shared. */
export async function share({title, message, file}: Shared) {
  try {
    // Loaded at the first use: it asks the phone which apps it has.
    const {default: sheet} = await import('react-native-share');
    const {success} = await sheet.open({
      title,
      message,
      url: file?.address,
      type: file?.type,
      useInternalStorage: true,
    });
    return success;
  } catch {
    return false;
  }
}
