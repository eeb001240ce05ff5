import {screenSize, insets} from './device';
import {layoutFault} from './layout';
import type {ScriptContext} from './scriptContext';

/** A drawn view, as the native side holds it. `handle` is what React knows it by. */
export type ViewNode = {
  tag: number;
  view: string;
  props: Record<string, any>;
  children: ViewNode[];
  handle: any;
  /** By this name the animation library tells the native side's objects from its own. */
  REANIMATED_MAGIC_KEY: true;
};

const isScroller = (view: string) => /Scroll(View|ContentView)$/.test(view);

/** The native side has no layout engine here: a scroller fills the screen, all else is as high as a row. */
const sizeOf = ({view}: ViewNode) => ({width: screenSize.width, height: isScroller(view) ? 700 : 84});

/** Holds the tree that React draws, and tells React what the native side would tell after each drawing. */
export function createScreen({global, later, own}: ScriptContext, onError: (error: unknown) => void) {
  /** What is drawn, by its root: the system may begin another one and end the first. */
  const trees = new Map<number, ViewNode[]>();
  let dispatch: (handle: unknown, type: string, event: object) => void = () => {};
  const laidOut = new Set<number>();

  const fire = ({handle, tag}: ViewNode, type: string, event: object = {}) =>
    dispatch(handle, type, Object.assign(own({}), {target: tag}, own(event)));

  /** The views inside a view, or the outermost; those that aren't displayed are left out. */
  const childrenOf = (node?: ViewNode) =>
    (node?.children ?? [...trees.values()].flat()).filter(({props}) => props.display !== 'none');
  /** From the back to the front. */
  const nodes = (inside?: ViewNode): ViewNode[] => childrenOf(inside).flatMap(node => [node, ...nodes(node)]);

  function tellLayout() {
    for (const node of nodes()) {
      if (laidOut.has(node.tag)) continue;
      laidOut.add(node.tag);
      if (node.view === 'RNCSafeAreaProvider') {
        fire(node, 'topInsetsChange', {insets, frame: {x: 0, y: 0, ...screenSize}});
      }
      // The script that the app puts into each page tells its height.
      if (node.view === 'RNCWebView') fire(node, 'topMessage', {data: '{"event":"height","data":640}'});
      if (node.props.onLayout) fire(node, 'topLayout', {layout: {x: 0, y: 0, ...sizeOf(node)}});
    }
  }

  function checkLayout() {
    for (const parent of nodes()) {
      for (const node of childrenOf(parent)) {
        const fault = layoutFault(node.props, parent.props);
        if (fault) onError(new Error(`Phones lay this out in another way, ${fault}: ${placeOf(node)}`));
      }
    }
  }

  const changed = (node: ViewNode, change: Partial<ViewNode>): ViewNode => ({
    ...node,
    children: [...node.children],
    ...change,
  });
  const measure = (node: ViewNode) => [0, 0, sizeOf(node).width, sizeOf(node).height];

  global.nativeFabricUIManager = {
    createNode: (
      tag: number,
      view: string,
      _: number,
      props: ViewNode['props'],
      handle: unknown,
    ): ViewNode => ({
      tag,
      view,
      props: {...props},
      children: [],
      handle,
      REANIMATED_MAGIC_KEY: true,
    }),
    cloneNode: (node: ViewNode) => changed(node, {}),
    cloneNodeWithNewChildren: (node: ViewNode, children: ViewNode[] = []) =>
      changed(node, {children: [...children]}),
    cloneNodeWithNewProps: (node: ViewNode, props: object) =>
      changed(node, {props: {...node.props, ...props}}),
    // The children are left out where they will be appended.
    cloneNodeWithNewChildrenAndProps: (node: ViewNode, ...[first, second]: any[]) =>
      changed(node, {
        children: Array.isArray(first) ? [...first] : [],
        props: {...node.props, ...(second ?? first)},
      }),
    createChildSet: () => [],
    appendChild: (parent: ViewNode, child: ViewNode) => {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set: ViewNode[], child: ViewNode) => set.push(child),
    completeRoot: (root: number, set: ViewNode[]) => {
      trees.set(root, set);
      later(tellLayout);
      later(checkLayout);
    },
    registerEventHandler: (handler: typeof dispatch) => {
      dispatch = handler;
    },
    measure: (node: ViewNode, tell: (...place: number[]) => void) => tell(...measure(node), 0, 0),
    measureInWindow: (node: ViewNode, tell: (...place: number[]) => void) => tell(...measure(node)),
    measureLayout: (node: ViewNode, _: ViewNode, _fail: unknown, tell: (...place: number[]) => void) =>
      tell(...measure(node)),
    getBoundingClientRect: measure,
    dispatchCommand() {},
    setNativeProps() {},
    sendAccessibilityEvent() {},
    findNodeAtPoint() {},
    configureNextLayoutAnimation() {},
    setIsJSResponder() {},
    getRelativeLayoutMetrics: () => ({}),
    compareDocumentPosition: () => 0,
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_getCurrentEventPriority: () => 32,
  };

  return {
    childrenOf,
    /** The system takes a root's window away, before React has heard of it. */
    end: (root: number) => void trees.delete(root),
    fire,
    measure,
    viewsOf: (kind: string) => nodes().filter(({view}) => view === kind),
    texts: () =>
      nodes()
        .filter(({view}) => view === 'RCTText')
        .map(textOf),
  };
}
export type Screen = ReturnType<typeof createScreen>;

/** The components that a view stands in, from the inside out. */
function placeOf({handle}: ViewNode) {
  const names: string[] = [];
  for (let fiber = handle; fiber && names.length < 6; fiber = fiber.return) {
    const name = fiber.type?.displayName ?? fiber.type?.name;
    if (name) names.push(name);
  }
  return names.join(' < ');
}

/** What a view says: a text with all its pieces, or the label that a screen reader speaks. */
export function textOf(node: ViewNode): string {
  if (node.view === 'RCTRawText') return node.props.text;
  if (node.view === 'RCTText' || node.view === 'RCTVirtualText') return node.children.map(textOf).join('');
  return '';
}
