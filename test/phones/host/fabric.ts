import type { PhoneSystem } from '../../../tools/phones';
import { copyInto, stubModule, type Callback, type Engine } from './engine';
import type { Hardware } from './hardware';
import { createKeyboard } from './keyboard';
import { layOut, textFaultsOf, type Box } from './layout';
import { createLists, isList } from './lists';
import { createReader } from './reader';
import type { Timers } from './timers';
import { faultsOf, flatten, holdsOthers, isHiddenFromReader, type Fiber, type Props, type View } from './views';

/** React Native counts its roots in steps of ten. */
export const roots = { main: 1, second: 11 };

const NO_BOX: Box = { x: 0, y: 0, width: 0, height: 0, pageX: 0, pageY: 0 };
// Results of the DOM's `compareDocumentPosition`.
const DISCONNECTED = 1;
const CONTAINED_BY = 16;

/** The native half of React Native's renderer: it keeps the tree of views, lays it out and sends it events. */
export function createFabric(
  os: PhoneSystem,
  js: Engine,
  timers: Timers,
  hardware: Hardware,
  emit: (name: string, event: object) => void,
  hasGestures: (tag: number) => boolean,
  fail: (error: unknown) => void,
) {
  let root: View = { tag: roots.main, type: 'Root', props: {}, children: [] };
  const windows = new Map<number, View[]>();
  let boxes: Map<number, Box> | undefined;
  let dispatch: Callback;
  let mountTimer = 0;
  let committedAt = 0;
  let touching = false;
  let responder: { tag: number; blocksNative: boolean } | undefined;
  const fingers = new Map<number, object>();
  const reportedLayouts = new Map<number, string>();
  const holders = new Map<number, boolean>();
  const readerFaultsOf = createReader(os);

  const boxOf = ({ tag }: View) => (boxes ??= layOut(os, root, hardware.screen.window, lists.offsets)).get(tag) ?? NO_BOX;
  const byTag = (tag: number) => flatten(root).find((view) => view.tag === tag);
  const send = (view: View, name: string, event: object) =>
    timers.guard(() => dispatch(view.fiber, name, copyInto(js, { target: view.tag, ...event })));
  const keyboard = createKeyboard(os, hardware, send, emit);
  const lists = createLists(os, timers, boxOf, send, () => (boxes = undefined));

  /** A view and all around it, innermost first. */
  function pathTo({ tag }: View, from = root): View[] {
    if (from.tag === tag) return [from];
    for (const child of from.children) {
      const path = pathTo({ tag } as View, child);
      if (path.length > 0) return [...path, from];
    }
    return [];
  }

  function commit(children: View[]) {
    root = { ...root, children };
    boxes = undefined;
    committedAt = performance.now();
    timers.clear(mountTimer);
    mountTimer = timers.after(() => {
      flatten(root).forEach(mount);
      keyboard.follow(flatten(root));
    });
    lists.onCommit(() => flatten(root).filter(isList));
  }

  /** An iPhone makes what it draws next from the views of whatever has `display: 'none'`, and the gestures stay on them. */
  const leavesGestures = (view: View) => os === 'ios' && view.props.display === 'none' && flatten(view).some(({ tag }) => hasGestures(tag));

  /** A view that begins or ends to hold others takes them out of the window for that. Android then makes all screens in it anew. */
  function movesScreens(view: View) {
    const held = holders.get(view.tag);
    const holds = holdsOthers(view);
    holders.set(view.tag, holds);
    return held !== undefined && held !== holds && flatten(view).some(({ type }) => type.startsWith('RNSScreen'));
  }

  function mount(view: View) {
    const left = leavesGestures(view) ? ["An iPhone would leave gestures inside `display: 'none'` on what it draws next."] : [];
    const moved = movesScreens(view)
      ? ['A phone would take whole screens out of the window and put them back: give the view around them `collapsable={false}`.']
      : [];
    [...moved, ...left, ...faultsOf(view), ...readerFaultsOf(view), ...textFaultsOf(os, view, boxOf(view))].forEach(fail);
    if (!view.props.onLayout) return;
    const { x, y, width, height } = boxOf(view);
    const key = [x, y, width, height].join();
    if (reportedLayouts.get(view.tag) === key) return;
    reportedLayouts.set(view.tag, key);
    send(view, 'topLayout', { layout: { x, y, width, height } });
  }

  function rectOf(view: View, origin = NO_BOX) {
    const { pageX, pageY, width, height } = boxOf(view);
    return [pageX - origin.pageX, pageY - origin.pageY, width, height];
  }
  const dom = {
    measure(view: View, done: Callback) {
      const { x, y, width, height, pageX, pageY } = boxOf(view);
      done(x, y, width, height, pageX, pageY);
    },
    getParentNode: (view: View) => pathTo(view)[1]?.fiber,
    getScrollPosition({ tag }: View) {
      const { x, y } = lists.offsets.get(tag) ?? NO_BOX;
      return [x, y];
    },
    getTagName: ({ type }: View) => `RN:${type}`,
    measureInWindow: (view: View, done: Callback) => done(...rectOf(view)),
    measureLayout: (view: View, ancestor: View, _failed: Callback, done: Callback) => done(...rectOf(view, boxOf(ancestor))),
    getBoundingClientRect: (view: View) => rectOf(view),
    // Enough for `contains`.
    compareDocumentPosition: (view: View, other: View) =>
      flatten(byTag(view.tag) ?? view).some(({ tag }) => tag === other.tag) ? CONTAINED_BY : DISCONNECTED,
  };

  const clone = (view: View, props: Props, children: View[]) => ({ ...view, props: { ...view.props, ...props }, children });
  js.nativeFabricUIManager = stubModule({
    ...dom,
    createNode: (tag: number, type: string, _rootTag: number, props: Props | null, fiber: Fiber) => ({
      tag,
      type,
      props: props ?? {},
      children: [],
      fiber,
      // Marks a native object, which worklets pass on without copying it.
      REANIMATED_MAGIC_KEY: true,
    }),
    cloneNodeWithNewChildren: (view: View) => clone(view, {}, []),
    cloneNodeWithNewProps: (view: View, props: Props) => clone(view, props, view.children),
    cloneNodeWithNewChildrenAndProps: (view: View, props: Props) => clone(view, props, []),
    appendChild: (view: View, child: View) => view.children.push(child),
    createChildSet: () => [],
    appendChildToSet: (children: View[], child: View) => children.push(child),
    completeRoot(rootTag: number, children: View[]) {
      windows.set(rootTag, children);
      if (rootTag === root.tag) commit(children);
    },
    registerEventHandler: (handler: Callback) => (dispatch = handler),
    dispatchCommand(view: View, name: string, args: unknown[]) {
      if (isList(view)) lists.command(byTag(view.tag) ?? view, name, args as number[]);
      else timers.after(() => keyboard.command(view, name, args as Parameters<typeof keyboard.command>[2]));
    },
    findShadowNodeByTag_DEPRECATED: byTag,
    setIsJSResponder: ({ tag }: View, isResponder: boolean, blocksNative: boolean) =>
      (responder = isResponder ? { tag, blocksNative } : undefined),
    unstable_DiscreteEventPriority: 1,
    unstable_getCurrentEventPriority: () => Number(touching),
  });

  function isHidden(view: View) {
    const clips = view.type === 'RCTText' || (view.props.overflow ?? 'visible') !== 'visible';
    return isHiddenFromReader(view) || view.props.display === 'none' || (clips && !(boxOf(view).width && boxOf(view).height));
  }

  return {
    send,
    keyboard,
    boxOf,
    byTag,
    domModule: stubModule(dom),
    committedAt: () => committedAt,
    allViews: () => flatten(root),
    /** The views that a screen reader reaches, except those inside something that has collapsed to no size. */
    visibleViews: () => flatten(root, isHidden),
    /** Brings the window with this root to the front. The other goes on unseen. */
    bringToFront(tag: number) {
      root = { ...root, tag };
      commit(windows.get(tag) ?? []);
    },
    /** After the window has changed. */
    layOutAgain: () => commit(root.children),
    pathTo,
    lists,
    responder: () => responder,
    /** Reports a finger on a view, at a place in the window. The report also tells where the others are. */
    touch(view: View, name: `topTouch${'Start' | 'Move' | 'End' | 'Cancel'}`, pageX: number, pageY: number, identifier = 0) {
      const box = boxOf(view);
      const place = { pageX, pageY, locationX: pageX - box.pageX, locationY: pageY - box.pageY };
      const finger = { identifier, target: view.tag, ...place, timestamp: performance.now() };
      if (/Start|Move/.test(name)) fingers.set(identifier, finger);
      else fingers.delete(identifier);
      touching = name !== 'topTouchMove';
      send(view, name, { ...finger, touches: [...fingers.values()], changedTouches: [finger] });
      touching = false;
    },
  };
}

export type Fabric = ReturnType<typeof createFabric>;
