import {AccessibilityInfo} from 'react-native';

/** Several parts of a screen may say the same at once; in milliseconds. */
const ECHO = 500;
let last = {text: '', at: 0};

/** Says what has just appeared, wherever the user is. In the browser, elements with the role "alert" do this. */
export function announce(text: string) {
  const now = Date.now();
  if (text === last.text && now - last.at < ECHO) return;
  last = {text, at: now};
  // On iPhones it waits for what is being said, such as the name of the pressed button.
  AccessibilityInfo.announceForAccessibilityWithOptions(text, {queue: true});
}

/** How long something stays that goes by itself: some people have asked the system for more time. In milliseconds. */
export const timeToRead = (usual: number) => AccessibilityInfo.getRecommendedTimeoutMillis(usual);
