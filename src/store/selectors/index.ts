/** What can be asked of the state: `useAppSelector(selectors.isSignedIn)`. Elsewhere `utils` asks what it is now. */
export * as selectors from './members';
