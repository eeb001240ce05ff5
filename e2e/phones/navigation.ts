import type {Screen} from './screen';

type Fiber = {
  return: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
  memoizedProps: {value?: Partial<Navigation>} | null;
};
type Navigation = {
  navigate: (route: string, params?: object) => void;
  getRootState: () => object | undefined;
};

/** The app's navigation, as its container hands it down to all screens; none before it is ready. */
export function navigationOf(screen: Screen): Navigation | undefined {
  let root: Fiber | null = screen.childrenOf()[0]?.handle;
  while (root?.return) root = root.return;

  const waiting = [root];
  while (waiting.length) {
    const fiber = waiting.pop();
    if (!fiber) continue;
    const value = fiber.memoizedProps?.value;
    if (value?.navigate && value.getRootState?.()) return value as Navigation;
    waiting.push(fiber.sibling, fiber.child);
  }
}
