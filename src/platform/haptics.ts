import {impactAsync, ImpactFeedbackStyle} from 'expo-haptics';

/** A short, hard pulse; nothing where the device has none. */
export const pulse = () => void impactAsync(ImpactFeedbackStyle.Rigid).catch(() => {});
