import type {CloudKVStorage} from 'react-native-cloud-storage';
import {asyncDelay} from '../running/timing';

/** A new phone knows none of the texts yet, and iCloud drops what is written before they have come. */
async function firstTexts(texts: CloudKVStorage) {
  if ((await texts.getAllKeys()).length) return;
  let end = () => {};
  const arrival = new Promise<void>(resolve => (end = resolve));
  texts.subscribeToExternalChanges(end);
  await Promise.race([arrival, asyncDelay(3000)]);
  texts.unsubscribeFromExternalChanges(end);
}

let fetched: Promise<void> | undefined;

/**
 * The texts that the iPhones of one Apple account share, by their names. It fails without an account, and in a build
 * without access to iCloud.
 */
export async function openICloud() {
  const {CloudKVStorage, CloudStorage, CloudStorageProvider} = await import('react-native-cloud-storage');
  const texts = new CloudKVStorage(CloudStorageProvider.ICloud);
  // Without an account they would stay on this phone, and nobody would notice.
  if (!(await CloudStorage.isCloudAvailable())) throw new Error('There is no iCloud account.');
  await (fetched ??= firstTexts(texts));
  return texts;
}
