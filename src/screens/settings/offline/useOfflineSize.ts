import {useEffect, useState} from 'react';
import {utils} from '#/utils';

/** So long the spinner stays at least: a flash would look like a fault. */
const LEAST = 1000;

/** How many bytes the saved articles take; null while they are counted, anew for each `occasion`. */
export function useOfflineSize(occasion: unknown) {
  const [measured, setMeasured] = useState<{occasion: unknown; bytes: number} | null>(null);
  useEffect(() => {
    let isOver = false;
    void Promise.all([utils.offlineFiles(), utils.asyncDelay(LEAST)]).then(([files]) => {
      const bytes = files.reduce((sum, {size}) => sum + size, 0);
      if (!isOver) setMeasured({occasion, bytes});
    });
    return () => {
      isOver = true;
    };
  }, [occasion]);
  return measured?.occasion === occasion ? measured!.bytes : null;
}
