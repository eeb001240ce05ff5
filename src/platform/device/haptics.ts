import {ImpactFeedbackStyle, impactAsync} from 'expo-haptics';

/** A short, hard pulse under the finger; a device that can't gives none. */
export const pulse = () => void impactAsync(ImpactFeedbackStyle.Rigid).catch(() => {});
