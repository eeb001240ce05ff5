import {together} from '#/store/core/together';
import {proPinEnteredAction, proSetSecurityAction} from '#/store/slices/pro';
import {store} from '#/store/store';

const off = {pin_enabled: false, fingerprint_enabled: false, face_id_enabled: false};

/** Either way the passcode hasn't been entered yet, so a new lock asks for it at the next visit to the portfolio. */
export const switchLock = (isOn: boolean) =>
  void store.dispatch(
    together([proSetSecurityAction(isOn ? {pin_enabled: true} : off), proPinEnteredAction(false)]),
  );
