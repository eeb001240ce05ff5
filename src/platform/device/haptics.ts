import {ImpactFeedbackStyle, impactAsync} from 'expo-haptics';
import {Vibration} from 'react-native';

/** A short, hard pulse under the finger; a device that can't vibrates. */
export const pulse = () => void impactAsync(ImpactFeedbackStyle.Rigid).catch(() => Vibration.vibrate(20));

/** Tells the hand that something was refused. */
export const buzz = () => Vibration.vibrate(400);

const RUMBLE = 15;
const LONGEST_PAUSE = 300;

/** Many pulses at odd moments, for something to celebrate. */
export async function rumble() {
  for (let count = 0; count < RUMBLE; count++) {
    await new Promise(resolve => setTimeout(resolve, Math.random() * LONGEST_PAUSE));
    pulse();
  }
}
