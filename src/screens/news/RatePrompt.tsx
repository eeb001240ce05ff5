/*
 * Mounts the rating modal once the news are the current screen, app.agreed is set, no announcement
 * is due and, after the transition, utils.shouldAskToRate() says yes.
 */
import {useEffect, useState} from 'react';
import {afterTransition} from '#/platform/drawing/afterTransition';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {appRateSeenSetAction} from '#/store/slices/app';
import {utils} from '#/utils';
import {isDue} from './announcement';
import {RateModal} from './RateModal';

/** Asks for a rating when the news are opened, or after an announcement. */
export function RatePrompt() {
  const dispatch = useAppDispatch();
  const [isShown, setShown] = useState(false);
  const isTime = useAppSelector(
    ({nav, app, common}) =>
      nav.current === 'News' && app.agreed && !isDue(common.announcement_payload, app.announcement_seen_list),
  );
  useEffect(() => {
    if (!isTime) return;
    return afterTransition(() => {
      if (utils.shouldAskToRate()) setShown(true);
    });
  }, [isTime]);

  const hide = () => {
    setShown(false);
    dispatch(appRateSeenSetAction());
  };
  // Leaving the news makes isTime false but keeps isShown, so the modal is hidden, not dismissed;
  // only hide ends it and records it as seen.
  return isShown ? <RateModal visible={isTime} hideModal={hide} /> : null;
}
