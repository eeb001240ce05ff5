import type {Page} from 'playwright-core';
import {acceptScripts} from './stage';

type Fiber = {
  flags: number;
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
  memoizedProps: {item?: {id: number}; dynamicFilter?: string} | null;
};
type Watched = Window & {coinsDrawn: number[]; __REACT_DEVTOOLS_GLOBAL_HOOK__: object};

/** Notes the id of each coin whose card is drawn again; call it before the page is opened. */
export async function watchCoinCards(page: Page) {
  await acceptScripts(page);
  await page.addInitScript(() => {
    const watched = window as unknown as Watched;
    watched.coinsDrawn = [];
    const PERFORMED_WORK = 1;
    // Only what a commit has touched has a new record; the rest of the tree is skipped.
    const visit = (fiber: Fiber, before: Fiber | null) => {
      const {item, dynamicFilter} = fiber.memoizedProps ?? {};
      if (before && item && dynamicFilter && fiber.flags & PERFORMED_WORK) watched.coinsDrawn.push(item.id);
      if (fiber.child === before?.child) return;
      for (let child = fiber.child; child; child = child.sibling) visit(child, child.alternate);
    };
    watched.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
      supportsFiber: true,
      renderers: new Map(),
      inject: () => 1,
      onCommitFiberUnmount() {},
      onCommitFiberRoot: (_: number, {current}: {current: Fiber}) => visit(current, current.alternate),
    };
  });
}

/** The coins drawn again since the last call. */
export const drawnCoins = (page: Page) =>
  page.evaluate(() => (window as unknown as Watched).coinsDrawn.splice(0));
