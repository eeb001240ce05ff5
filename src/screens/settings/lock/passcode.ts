import type {Sensor} from '#/platform/device/biometrics';
import type {ProState} from '#/store/slices/pro';

const LENGTH = 4;

export type Pad = {
  /** A new passcode is chosen, and typed twice. */
  isSetup: boolean;
  pin: string;
  pin_confirm: string;
  /** The last entry was refused; the pad rests for a moment. */
  error: boolean;
};

export const newPad = (isSetup: boolean): Pad => ({isSetup, pin: '', pin_confirm: '', error: false});

const isConfirming = ({isSetup, pin}: Pad) => isSetup && pin.length === LENGTH;

/** The digits behind the dots. */
export const entryOf = (pad: Pad) => (isConfirming(pad) ? pad.pin_confirm : pad.pin);

/** Nothing more is typed: the entry can be judged, and no longer be changed. */
export const isComplete = (pad: Pad) => entryOf(pad).length === LENGTH;

const withEntry = (pad: Pad, entry: string): Pad => ({
  ...pad,
  [isConfirming(pad) ? 'pin_confirm' : 'pin']: entry,
});

export const typed = (pad: Pad, digit: number) =>
  pad.error || isComplete(pad) ? pad : withEntry(pad, entryOf(pad) + digit);

export const deleted = (pad: Pad) =>
  isComplete(pad) || !entryOf(pad) ? pad : withEntry(pad, entryOf(pad).slice(0, -1));

export function promptOf(pad: Pad) {
  if (pad.error) return 'setting.portfolioSecurity.error';
  return isConfirming(pad) ? 'setting.portfolioSecurity.confirmPass' : 'setting.portfolioSecurity.enterPass';
}

type Flags = ProState['security_params'];

/** The icon of the key that asks the sensor; none when the user hasn't allowed this sensor. */
export function getBiometricsIcon(sensor: Sensor | null, flags: Flags) {
  if (sensor === 'face') return flags.face_id_enabled ? 'face_id' : null;
  return sensor && flags.fingerprint_enabled ? 'fingerprint' : null;
}
