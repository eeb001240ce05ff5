import * as LocalAuthentication from 'expo-local-authentication';
import {getPlatform} from './device';

/** What a device knows its owner by. Android doesn't tell a finger from a face. */
export type Sensor = 'touch' | 'face' | 'generic';

const {AuthenticationType, SecurityLevel} = LocalAuthentication;

/** The sensor that is set up for use; null without one, also in the browser. */
export async function biometricSensor(): Promise<Sensor | null> {
  if (getPlatform() === 'android') {
    // A weaker one takes a photograph for the face.
    const level = await LocalAuthentication.getEnrolledLevelAsync();
    return level === SecurityLevel.BIOMETRIC_STRONG ? 'generic' : null;
  }
  if (!(await LocalAuthentication.isEnrolledAsync())) return null;
  const kinds = await LocalAuthentication.supportedAuthenticationTypesAsync();
  if (kinds.includes(AuthenticationType.FINGERPRINT)) return 'touch';
  return kinds.includes(AuthenticationType.FACIAL_RECOGNITION) ? 'face' : null;
}

/** Shows the system's prompt, with a button to leave it; the device's own passcode doesn't count. */
export async function isOwner(message: string, cancelLabel: string) {
  const {success} = await LocalAuthentication.authenticateAsync({
    promptMessage: message,
    cancelLabel,
    disableDeviceFallback: true,
    fallbackLabel: '',
    biometricsSecurityLevel: 'strong',
  });
  return success;
}
