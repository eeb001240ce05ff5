/** The function's result; null when it fails. */
export async function safeExec<T>(read: () => T | Promise<T>): Promise<T | null> {
  try {
    return await read();
  } catch {
    return null;
  }
}
