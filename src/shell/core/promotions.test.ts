/**
 * Checks that the reminder of the points game opens on an ordinary screen but not during sign-in.
 * Each case loads its modules anew, fills the store with consent and start data, starts the
 * schedule, sets the screen and then moves fake time on by fifteen minutes.
 */
const MINUTE = 60_000;

test.each([
  ['is reminded of the points', 'Market', [[{type: 'farming_unclaimed'}]]],
  ['is not while signing in', 'AuthScreen', []],
] as const)('who is new to the game %s', (_, screen, opened) => {
  jest.useFakeTimers();
  // Each run of the app begins anew.
  jest.isolateModules(() => {
    const openDialog = jest.fn();
    // This must come before promotions is required, or that module would get the real openDialog.
    // The store and actions are required inside the same isolation, so they share one store with
    // it.
    jest.doMock('../overlays/openDialog', () => ({openDialog}));
    const {store} = jest.requireActual<typeof import('#/store/store')>('#/store/store');
    const actions = jest.requireActual<typeof import('#/store/slices/app')>('#/store/slices/app');
    const {navRouteSetAction} = jest.requireActual<typeof import('#/store/slices/nav')>('#/store/slices/nav');
    const {schedulePromotions} = jest.requireActual<typeof import('./promotions')>('./promotions');
    const setParam = (key: string, value: unknown) =>
      store.dispatch(actions.appReducerSetParam({key, value} as never));

    setParam('agreed', true);
    setParam('app_state', 'active');
    store.dispatch(
      actions.appStartSuccessAction({
        timeoutFromLaunchingApp: {farming: {count: 15}},
        schedule_app_display: {farming: {type: 'sessions', count: 0, active: true}},
      } as never),
    );
    schedulePromotions();
    store.dispatch(navRouteSetAction(screen));
    jest.advanceTimersByTime(15 * MINUTE);
    expect(openDialog.mock.calls).toEqual(opened);
  });
});
