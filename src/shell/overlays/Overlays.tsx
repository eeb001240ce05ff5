/*
 * Stacks the app-wide modals, the requested dialogs and the developer tags over the screens. A
 * dialog is drawn only while its name is in the mounted list, and it hands back its answer
 * function through `onReady`, which passes waiting requests on to it. Separate guards keep a fault
 * in one overlay from taking down its neighbours.
 */
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {utils} from '#/utils';
import {FaultGuard} from '#/components/FaultGuard';
import type {Dialogs} from '#/components/dialog';
import {later, type Later} from '#/components/later';
import {useIsShown} from '#/components/useIsShown';
import {useRun} from '../core/run';
import {dialogs} from './dialogs';
import {answerRequests, dropDialog, useMountedDialogs} from './openDialog';
import {PatchNotesModal} from './PatchNotesModal';
import {VersionCheckModal} from './VersionCheckModal';

const GamePortal = later(async () => (await import('#/screens/game/portal/GamePortal')).GamePortal);
const BytesTag = later(async () => (await import('./DeveloperTags')).BytesTag);
const VersionTag = later(async () => (await import('./DeveloperTags')).VersionTag);

/** What lies over every screen. Each decides by itself whether it shows anything. */
export function Overlays() {
  const isShown = useIsShown();
  const isSettled = useRun('isSettled');
  const mounted = useMountedDialogs();
  // Reduced to a boolean, so a growing count does not draw all overlays again.
  const countsBytes = useAppSelector(({app}) => Boolean(app.bytes_received));
  // Must stay below the hooks, which have to run in the same order on every render.
  if (!isShown) return null;
  return (
    <>
      <FaultGuard>{isSettled ? <GamePortal /> : null}</FaultGuard>
      <FaultGuard>
        <PatchNotesModal />
      </FaultGuard>
      <FaultGuard>
        <VersionCheckModal />
      </FaultGuard>
      {(Object.keys(dialogs) as (keyof Dialogs)[])
        .filter(name => mounted.includes(name))
        .map(name => {
          // Widened to `Later`, because the dialogs take requests of different types and a single
          // `onReady` has to fit them all.
          const Dialog: Later = dialogs[name];
          return (
            <FaultGuard key={name} onFault={() => dropDialog(name)}>
              <Dialog onReady={(answer: () => void) => answerRequests(name, answer)} />
            </FaultGuard>
          );
        })}
      <FaultGuard>
        {utils.isDebug() ? <VersionTag /> : null}
        {countsBytes ? <BytesTag /> : null}
      </FaultGuard>
    </>
  );
}
