import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {useApp} from '#/components/useApp';
import {biometricSensor, isOwner} from '#/platform/device/biometrics';
import {buzz} from '#/platform/device/haptics';
import {utils} from '#/utils';
import {deleted, isComplete, newPad, typed, type Pad} from './passcode';
import {switchLock} from './switchLock';

const PASSCODE = 'security_pin';
/** How long an error is shown. */
const PAUSE = 2500;

type Inputs = {
  isSetup: boolean;
  isDisable: boolean;
  /** The pad is what the user sees: an answer that comes later changes nothing. */
  isOpen: () => boolean;
  /** Called once a visit, when the passcode was set or the user proved to know it. */
  onSuccess: () => void;
};

/** Takes the digits, and judges them by the passcode in the secure store. */
export function usePad({isSetup, isDisable, isOpen, onSuccess}: Inputs) {
  const {lang} = useApp();
  const [pad, setPad] = useState(() => newPad(isSetup));
  // Fast fingers tap again before the pad is drawn anew.
  const latest = useRef(pad);
  const show = (next: Pad) => {
    latest.current = next;
    setPad(next);
  };
  const hasSucceeded = useRef(false);
  const isAsking = useRef(false);

  const report = (analyticsEvent: string, data: Record<string, string>) =>
    utils.eventReporter({analyticsEvent, data: {...data, Language: utils.getLang()}});
  const reportCheck = (Result: 'success' | 'mismatch', Method: string) =>
    report('Identify', {For: isDisable ? 'passcode off' : 'enter portfolio', Result, Method});

  const succeed = (noteIt: () => void) => {
    if (hasSucceeded.current) return;
    if (!isOpen()) return show(newPad(isSetup));
    hasSucceeded.current = true;
    noteIt();
    onSuccess();
  };
  const refuse = () => {
    if (isOpen()) buzz();
    show({...newPad(isSetup), error: true});
  };
  const mismatch = () => {
    reportCheck('mismatch', 'passcode');
    refuse();
  };

  const setUp = async ({pin, pin_confirm}: Pad) => {
    if (pin !== pin_confirm) return mismatch();
    await utils.writeSecret(PASSCODE, pin);
    succeed(() => {
      switchLock(true);
      report('SetIdentify', {Result: 'success'});
    });
  };
  const check = async ({pin}: Pad) => {
    const passcode = await utils.findSecret(PASSCODE);
    // The store has answered that there is none: nobody could ever open this lock again.
    const isLost = passcode === null;
    if (!isLost && passcode !== pin) return mismatch();
    succeed(() => {
      if (isLost) switchLock(false);
      reportCheck('success', 'passcode');
    });
  };
  const onEnterNum = (digit: number) => {
    const next = typed(latest.current, digit);
    if (next === latest.current) return;
    show(next);
    // A store that can't be read or written opens nothing.
    if (isComplete(next)) void (isSetup ? setUp(next) : check(next)).catch(refuse);
  };

  const beginAgain = useEffectEvent(() => show(newPad(isSetup)));
  useEffect(() => {
    if (!pad.error) return;
    const timer = setTimeout(() => beginAgain(), PAUSE);
    return () => clearTimeout(timer);
  }, [pad.error]);

  const askSensor = async () => {
    const sensor = await biometricSensor();
    if (!sensor) return reportCheck('mismatch', 'No method');
    const method = sensor === 'face' ? 'faceID' : 'touchID';
    utils.statusbarDark(true, 70);
    // A face needs no explanation, but the system a text.
    const message = sensor === 'face' ? ' ' : lang('folio.fingerprint');
    const isKnown = await utils.safeExec(() => isOwner(message, lang('common.cancel')));
    utils.statusbarDark(false);
    if (!isKnown) reportCheck('mismatch', method);
    else succeed(() => reportCheck('success', method));
  };
  const onRequestBiometrics = () => {
    if (isAsking.current) return;
    isAsking.current = true;
    void utils.safeExec(askSensor).finally(() => (isAsking.current = false));
  };

  return {
    pad,
    onEnterNum,
    onBackspace: () => show(deleted(latest.current)),
    onRequestBiometrics,
  };
}
