import {AppState} from 'react-native';

export type LifeState = 'active' | 'background' | 'inactive';

/** Whether the app lies behind others, where phones also start it, to download articles for example. */
export const isBehind = () => AppState.currentState === 'background';

/** Calls the listener when the app comes to the front or leaves it; returns what ends this. */
export function onLifeState(listener: (state: LifeState) => void) {
  const subscription = AppState.addEventListener('change', state => {
    if (state === 'active' || state === 'background' || state === 'inactive') listener(state);
  });
  return () => subscription.remove();
}
