import {addToCrashLog} from '#/platform/analytics/phonePackages';
import {showSystemAlert} from '#/platform/exchange/alert';
import {utils} from '#/utils';

const harmless = [
  'warning',
  'network request failed',
  'virtualizedlist-backed container instead',
  "cannot delete property 'nativeevent' of #<class>",
];

/** In releases React ends its messages so. */
const REACT_ENDING = 'additional helpful warnings';

/** Everything that an error says of itself, without secrets. Anything can be thrown, so this must never fail. */
export function describe(error: unknown): string {
  try {
    const isObject = typeof error === 'object' && error !== null;
    const fields = isObject
      ? Object.fromEntries(Object.getOwnPropertyNames(error).map(name => [name, (error as never)[name]]))
      : {message: String(error)};
    return JSON.stringify(utils.maskSecrets(fields)) ?? '';
  } catch {
    return '{}';
  }
}

function readable(error: unknown): string {
  try {
    return String(utils.maskSecrets(String(error)));
  } catch {
    return 'Unknown error';
  }
}

/** The last stop of errors that no code caught: they are reported and logged, and the user may restart the app. */
export async function errorHandler(error: unknown, isFatal: boolean) {
  const details = describe(error);
  const said = details.toLowerCase().replaceAll(REACT_ENDING, '');
  if (harmless.some(text => said.includes(text))) return;
  const text = readable(error);
  const fatal = isFatal ? 'Fatal' : '';
  try {
    if (!utils.isDebug()) utils.metricaReportError('APP', details);
    await utils.logger({data: `Unexpected error occurred (${fatal})\n${text}\n${details}`});
    showSystemAlert('Unexpected error occurred', `Error: ${fatal && `${fatal}:`} ${text}`, [
      {text: 'Cancel', style: 'cancel'},
      {text: 'Restart App', onPress: utils.restartApp},
    ]);
    addToCrashLog(details);
  } catch {
    // Nothing is left to tell.
  }
}
