import {useEffect, useState} from 'react';
import {askForSelvarStart} from '#/components/posts/useSelvarStart';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useConnectionBack} from '#/store/hooks/useConnectionBack';
import {selectors} from '#/store/selectors';

/** The platform's start data, which also bring the first page of each list: asked for when its tab opens. */
export function useStartData() {
  const isSignedIn = useAppSelector(selectors.isSignedIn);
  const isRunning = useAppSelector(({selvar}) => selvar.selvar_init_fetching);
  const hasError = useAppSelector(({selvar}) => selvar.selvar_init_error);
  const isHeld = useAppSelector(({selvar}) => Object.keys(selvar.selvar_init_payload).length > 0);
  /** What is running was asked for by a pull, which shows its own sign. */
  const [isPulled, setPulled] = useState(false);
  if (isPulled && !isRunning) setPulled(false);

  // Another user has other lists.
  useEffect(() => askForSelvarStart(), [isSignedIn]);
  useConnectionBack(() => {
    if (hasError) askForSelvarStart();
  });
  return {
    isLoading: isRunning && !isPulled,
    hasFailed: hasError && !isHeld,
    request: (isPull = false) => {
      askForSelvarStart();
      setPulled(isPull);
    },
  };
}
