import {openICloud} from '#/platform/storage/iCloud';
import {utils} from '#/utils';
import type {CloudClient} from './cloud';

// A copy is a text under its own name, which begins with its time. All of them together may have one megabyte.

type Texts = Awaited<ReturnType<typeof openICloud>>;

const attempt = <T>(step: (texts: Texts) => Promise<T>) =>
  utils.safeExec(async () => step(await openICloud()));

const isDone = async (step: (texts: Texts) => Promise<void>) => (await attempt(step)) !== null;

const getListIcloud = () =>
  attempt(async texts => {
    const names = await texts.getAllKeys();
    return names
      .sort()
      .reverse()
      .map(name => ({id: name, name}));
  });

const uploadFileIcloud: CloudClient['upload'] = ({backup, name}) =>
  isDone(texts => texts.setItem(name, JSON.stringify(backup)));

const downLoadFileIcloud = (name: string) => attempt(texts => texts.getItem(name));

const deleteFileIcloud: CloudClient['remove'] = items =>
  isDone(texts => texts.multiRemove(items.map(({name}) => name)));

export const iCloud: Omit<CloudClient, 'auth'> = {
  list: getListIcloud,
  upload: uploadFileIcloud,
  download: downLoadFileIcloud,
  remove: deleteFileIcloud,
};
