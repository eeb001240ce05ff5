import {File, Paths} from 'expo-file-system';
import {pathSteps} from '../storage/paths';
import {share} from './sharing';

/** Opens the share sheet with a file of the documents folder; tells whether it was shared. */
export async function shareDocument(path: string, {title, type}: {title: string; type: string}) {
  try {
    const file = new File(Paths.document, ...pathSteps(path));
    return file.exists && (await share({title, file: {address: file.uri, type}})) === 'shared';
  } catch {
    return false;
  }
}
