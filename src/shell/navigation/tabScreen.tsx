import type {Later} from '#/components/later';
import {useBackButton} from './useBackButton';

/** The screen of a bottom tab, from which Android's back button leaves the app. */
export function tabScreen(Screen: Later): Later {
  function TabScreen(props: object) {
    useBackButton();
    return <Screen {...props} />;
  }
  return Object.assign(TabScreen, {fetch: Screen.fetch});
}
