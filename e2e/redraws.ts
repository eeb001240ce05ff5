import type {Page} from 'playwright-core';
import {acceptScripts} from './stage';

type Fiber = {
  flags: number;
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
  memoizedProps: (Record<string, unknown> & {item?: {id: number}}) | null;
};
type Watched = Window & {cardsDrawn: number[]; __REACT_DEVTOOLS_GLOBAL_HOOK__: object};

/** Notes the id of each card that is drawn again, known by a prop that only such cards have; reload the page after it. */
async function watchCards(page: Page, mark: string) {
  await acceptScripts(page);
  await page.addInitScript(known => {
    const watched = window as unknown as Watched;
    watched.cardsDrawn = [];
    const PERFORMED_WORK = 1;
    // Only what a commit has touched has a new record; the rest of the tree is skipped.
    const visit = (fiber: Fiber, before: Fiber | null) => {
      const props = fiber.memoizedProps;
      const isCard = props?.item && known in props;
      if (before && isCard && fiber.flags & PERFORMED_WORK) watched.cardsDrawn.push(props.item!.id);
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
  }, mark);
}

export const watchCoinCards = (page: Page) => watchCards(page, 'dynamicFilter');
export const watchFolioCards = (page: Page) => watchCards(page, 'period');
export const watchNewsCards = (page: Page) => watchCards(page, 'noPictures');
export const watchCommentCards = (page: Page) => watchCards(page, 'replying');

/** The cards drawn again since the last call. */
export const drawnCards = (page: Page) =>
  page.evaluate(() => (window as unknown as Watched).cardsDrawn.splice(0));
