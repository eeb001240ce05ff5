import {getVersion, installedVersion} from '#/platform/device/build';
import {store} from '#/store/store';
import {appReducerSetParam} from '#/store/slices/app';

const numbersOf = (version: string) => version.split('.').map(part => parseInt(part, 10));

/** Whether the installed version must or may be updated; what can't be compared asks for nothing. */
export function checkVersion(
  required?: string | null,
  installed = installedVersion(),
): 'force' | 'optional' | false {
  const [major, minor, patch] = numbersOf(installed);
  const [requiredMajor, requiredMinor, requiredPatch] = numbersOf(String(required ?? ''));
  if (major < requiredMajor) return 'force';
  if (major !== requiredMajor) return false;
  if (minor < requiredMinor) return 'force';
  return minor === requiredMinor && patch < requiredPatch && 'optional';
}

/** Remembers the version that runs, for the migrations of the next start. */
export const setAppVersion = () => {
  store.dispatch(appReducerSetParam({key: 'app_version', value: getVersion()}));
};
