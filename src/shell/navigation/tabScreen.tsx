import type {ComponentType} from 'react';
import {useBackButton} from './useBackButton';

/** The screen of a bottom tab, from which Android's back button leaves the app. */
export const tabScreen = (Screen: ComponentType<any>) =>
  function TabScreen(props: object) {
    useBackButton();
    return <Screen {...props} />;
  };
