/*
 * Checks that partial settings are laid over the stored ones and that unchanged values keep the
 * record's identity.
 */
import {ProReducer, proSetOfflineAction, proSetSecurityAction} from './pro';

test('settings are merged, and the same values leave the same record', () => {
  const state = ProReducer(undefined, proSetOfflineAction({no_images: true}));
  expect(state.offline_params).toEqual({enabled: false, type: 'load_manual', no_images: true});

  // Leaves out `face_id_enabled`, since the comparison covers the given keys alone.
  const off = {pin_enabled: false, fingerprint_enabled: false};
  expect(ProReducer(state, proSetSecurityAction(off)).security_params).toBe(state.security_params);
});
