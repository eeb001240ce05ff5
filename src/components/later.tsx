import {useEffect, useState, type ComponentType, type ReactNode} from 'react';
import {hasConnection} from '#/platform/device/network';
import {utils} from '#/utils';

/** A component that costs nothing until it is first drawn, or fetched before. Meanwhile its `fallback` is shown. */
export type Later = ComponentType<any> & {fetch?: () => Promise<unknown>};

/** A part that could not be fetched is asked for again after this time, in milliseconds. */
const PAUSE = 2000;

/** Browsers fetch the parts, and a line can fail that counts as connected. On phones all of them lie in the app. */
const isLost = async (error: unknown) =>
  (error as Error | null)?.name === 'AsyncRequireError' || !(await hasConnection());

/** Who opens a part on a bad line waits for it; any other failure is a fault in the part. */
async function fetchPart<Part>(load: () => Promise<Part>): Promise<Part> {
  try {
    return await load();
  } catch (error) {
    if (!(await isLost(error))) throw error;
    await utils.asyncDelay(PAUSE);
    return fetchPart(load);
  }
}

// React's own lazy components would show a part that comes after 10 ms only after 300.
export function later<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  meanwhile: ReactNode = null,
): Later {
  let part: ComponentType<Props> | undefined;
  let fetching: Promise<ComponentType<Props>> | undefined;
  const fetch = () =>
    (fetching ??= fetchPart(load).then(
      component => (part = component),
      error => {
        fetching = undefined;
        throw error;
      },
    ));

  function LaterPart({fallback = meanwhile, ...props}: Props & {fallback?: ReactNode}) {
    const [Part, setPart] = useState(() => part);
    useEffect(() => {
      if (Part) return;
      fetch().then(
        component => setPart(() => component),
        error =>
          // Thrown while drawing, it reaches whoever looks after faults of what is drawn.
          setPart(() => {
            throw error;
          }),
      );
    }, [Part]);
    return Part ? <Part {...(props as unknown as Props)} /> : fallback;
  }
  return Object.assign(LaterPart, {fetch});
}
