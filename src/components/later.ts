import {lazy, type ComponentType} from 'react';
import {hasConnection} from '#/platform/device/network';
import {utils} from '#/utils';

/** A component that costs nothing until it is first drawn, or fetched before. */
export type Later = ComponentType<any> & {fetch?: () => Promise<unknown>};

/** Without a connection a part is asked for again after this time, in milliseconds. */
const PAUSE = 2000;

/** Who opens a part without a connection waits for it; any other failure is a fault in the part. */
async function fetchPart<Part>(load: () => Promise<Part>): Promise<Part> {
  try {
    return await load();
  } catch (error) {
    if (await hasConnection()) throw error;
    await utils.asyncDelay(PAUSE);
    return fetchPart(load);
  }
}

export function later<Props>(load: () => Promise<ComponentType<Props>>): Later {
  type Module = {default: ComponentType<any>};
  let part: Module | undefined;
  let fetching: Promise<Module> | undefined;
  const fetch = () =>
    (fetching ??= fetchPart(load).then(
      component => (part = {default: component}),
      error => {
        fetching = undefined;
        throw error;
      },
    ));
  // React draws a part that is there already at once, if it is told without a promise.
  const told = {then: (tell: (module?: Module) => void) => tell(part)} as Promise<Module>;
  return Object.assign(lazy(() => (part ? told : fetch())) as ComponentType<any>, {fetch});
}
