import {File, Paths} from 'expo-file-system';
import {pathSteps} from '../storage/paths';
import {share} from './sharing';

/** Opens the share sheet with a file of the documents folder; tells whether it was shared. */
export async function shareDocument(path: string, {title, type}: {title: string; type: string}) {
  try {
    const file = new File(Paths.document, ...pathSteps(path));
    if (!file.exists) return false;
    // On Android other apps can read nothing but the cache.
    const copy = new File(Paths.cache, file.name);
    file.copySync(copy, {overwrite: true});
    return (await share({title, file: {address: copy.uri, type}})) === 'shared';
  } catch {
    return false;
  }
}
