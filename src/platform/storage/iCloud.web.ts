/**
 * Being async, it rejects its promise instead of throwing at the call.
 */
export async function openICloud(): Promise<never> {
  throw new Error('Browsers reach no iCloud.');
}
