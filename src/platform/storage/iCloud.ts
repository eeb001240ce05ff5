/**
 * The texts that the iPhones of one Apple account share, by their names. It fails without an account, and in a build
 * without access to iCloud.
 */
export async function openICloud() {
  const {CloudKVStorage, CloudStorage, CloudStorageProvider} = await import('react-native-cloud-storage');
  const texts = new CloudKVStorage(CloudStorageProvider.ICloud);
  // Without an account they would stay on this phone, and nobody would notice.
  if (!(await CloudStorage.isCloudAvailable())) throw new Error('There is no iCloud account.');
  // What other phones have added may not have been read yet.
  await texts.sync();
  return texts;
}
