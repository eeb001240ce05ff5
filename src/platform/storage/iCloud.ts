import type {CloudKVStorage} from 'react-native-cloud-storage';

/** So long the first texts may take to reach a new phone, in milliseconds. */
const FETCHING = 3000;

const firstTexts = (texts: CloudKVStorage) =>
  new Promise<void>(resolve => {
    const end = () => {
      clearTimeout(timer);
      texts.unsubscribeFromExternalChanges(end);
      resolve();
    };
    const timer = setTimeout(end, FETCHING);
    texts.subscribeToExternalChanges(end);
  });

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
  // A new phone knows none of them yet, and iCloud drops what is written before they have come.
  const isNew = !(await texts.getAllKeys()).length;
  await (fetched ??= isNew ? firstTexts(texts) : Promise.resolve());
  return texts;
}
