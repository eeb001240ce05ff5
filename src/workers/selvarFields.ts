import {selvarReducerSetParam} from '#/store/slices/selvar';
import type {Selvar} from './postMarks';

/** The changes that set these fields of the posts' slice. */
export const settingAll = (fields: Partial<Selvar>) =>
  Object.entries(fields).map(([key, value]) =>
    selvarReducerSetParam({key, value} as Parameters<typeof selvarReducerSetParam>[0]),
  );
