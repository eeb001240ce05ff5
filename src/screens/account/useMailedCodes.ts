/*
 * Asks for registration and recovery codes and leads to the screen where they are typed. If
 * `isCodeOnItsWay` says yes, that screen opens at once without a new request; otherwise it opens
 * only after the request was accepted, which `codeWasMailed` notes. The callbacks for the code
 * screen go through `useNewest`, so a resend from there takes the data of that moment and not of
 * the first request.
 */
import {useNavigation} from '@react-navigation/native';
import {useRef} from 'react';
import type {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {recoveryRequestAction, registrationRequestAction} from '#/store/slices/user';
import type {Registration} from '#/types/user';
import {utils} from '#/utils';
import {codeWasMailed, isCodeOnItsWay} from './mailedCode';
import {useNewest} from './useNewest';

type OnEnd = (isSent: boolean) => void;
type Recovery = {email: string; recoveryAccount: boolean};

type Given = {
  send: ReturnType<typeof useOwnRequest>['send'];
  /** What is confirmed or recovered, read again for each new code. */
  registration?: () => Registration;
  recovery: () => Recovery;
  /** After the code of a registration. */
  onConfirmed?: () => void;
  onRecoveryEnd?: OnEnd;
  /** Seconds until another code can be asked for. */
  timerValue?: number;
};

/** Asks for codes by mail, and opens the screen that takes them. */
export function useMailedCodes({
  send,
  registration,
  recovery,
  onConfirmed,
  onRecoveryEnd,
  timerValue,
}: Given) {
  const navigation = useNavigation();
  // Counts accepted registration requests for as long as the hook is mounted; recoveries don't
  // count.
  const sentCodes = useRef(0);

  const mailRegistration = (asked: Registration, onEnd: OnEnd) =>
    send(registrationRequestAction(asked), end => {
      const isSent = end === 'accepted';
      if (isSent) {
        codeWasMailed(asked);
        // Compared before it is raised: 0 gives 'First Time', 1 and above 'Repeated'.
        const SentFor = sentCodes.current++ ? 'Repeated' : 'First Time';
        utils.eventReporter({analyticsEvent: 'VerificationCodeSent', data: {SentFor}});
      }
      onEnd(isSent);
    });
  // Both callbacks also hear of a failure, the one of the hook's user first.
  const mailRecovery = (asked: Recovery, onEnd: OnEnd) =>
    send(recoveryRequestAction(asked), end => {
      if (end === 'accepted') codeWasMailed(asked);
      onRecoveryEnd?.(end === 'accepted');
      onEnd(end === 'accepted');
    });

  const resendRegistration = useNewest((onEnd: OnEnd) => {
    if (registration) mailRegistration(registration(), onEnd);
  });
  const resendRecovery = useNewest((onEnd: OnEnd) => mailRecovery(recovery(), onEnd));
  const confirmed = useNewest(() => onConfirmed?.());

  // Only a registration has something to do after its code, so the recovery passes no
  // `successCallback`.
  const openRegistrationCode = ({email}: Registration) =>
    navigation.navigate('CodeConfirmScreen', {
      email,
      verification: true,
      timerValue,
      resendCallback: resendRegistration,
      successCallback: confirmed,
    });
  const openRecoveryCode = ({email}: Recovery) =>
    navigation.navigate('CodeConfirmScreen', {
      email,
      verification: false,
      timerValue,
      resendCallback: resendRecovery,
    });

  return {
    register(asked: Registration) {
      // No request also means no 'VerificationCodeSent' event and no step of the counter.
      if (isCodeOnItsWay(asked)) openRegistrationCode(asked);
      else mailRegistration(asked, isSent => isSent && openRegistrationCode(asked));
    },
    recover(asked: Recovery) {
      if (isCodeOnItsWay(asked)) openRecoveryCode(asked);
      else mailRecovery(asked, isSent => isSent && openRecoveryCode(asked));
    },
  };
}
