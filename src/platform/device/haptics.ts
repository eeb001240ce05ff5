import {ImpactFeedbackStyle, impactAsync} from 'expo-haptics';
import {Vibration} from 'react-native';

/** A short, hard pulse under the finger; a device that can't gives none. */
export const pulse = () => void impactAsync(ImpactFeedbackStyle.Rigid).catch(() => {});

/** Tells the hand that something was refused. */
export const buzz = () => Vibration.vibrate(400);
