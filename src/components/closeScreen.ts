import {CommonActions, type NavigationState, type ParamListBase} from '@react-navigation/native';

type Navigation = {
  dispatch: (
    way: (
      state: NavigationState<ParamListBase>,
    ) => ReturnType<typeof CommonActions.goBack> & {target: string},
  ) => void;
};

/** Closes this very screen, also from below others; `goBack` closes whichever lies on top. */
export const closeScreen = (navigation: Navigation) =>
  navigation.dispatch(({key}) => ({...CommonActions.goBack(), target: key}));
