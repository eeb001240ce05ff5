import {isDebug} from '../device/build';
import {analyticsServices} from './services';

/** Reports a fault; anything but a text is dropped. */
export function metricaReportError(kind: 'APP' | 'API', message: unknown = '') {
  if (typeof message === 'string') {
    analyticsServices.metrica.error(`${kind}.${isDebug() ? 'DEBUG' : 'PROD'}`, message);
  }
}
