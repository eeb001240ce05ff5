import {useEffect, useState} from 'react';
import {biometricSensor, type Sensor} from '#/platform/device/biometrics';
import {utils} from '#/utils';

/** Once seen it counts until the app ends. */
let seen: Sensor | null = null;

/** What the device can know its owner by; it is looked up again whenever `occasion` changes. */
export function useSensor(occasion: boolean) {
  const [sensor, setSensor] = useState(seen);
  useEffect(() => {
    void utils.safeExec(biometricSensor).then(found => {
      seen = found ?? seen;
      setSensor(seen);
    });
  }, [occasion]);
  return sensor;
}
