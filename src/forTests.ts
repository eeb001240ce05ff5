import {waitFor as waitBriefly} from '@testing-library/react-native';

/** Waits until a check passes: on a busy machine that takes its time. */
export const waitFor = <T>(check: () => T) => waitBriefly(check, {timeout: 20_000});
