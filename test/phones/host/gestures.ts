import type { PhoneSystem } from '../../../tools/phones';
import { stubModule } from './engine';
import type { Box } from './layout';

// The gesture library's numbers for a gesture's states, and for events that go to a worklet.
const UNDETERMINED = 0;
const FAILED = 1;
const BEGAN = 2;
const ACTIVE = 4;
const END = 5;
const TO_WORKLET = 1;

/** A place in the window. */
export type Finger = { x: number; y: number };

/** How far a finger travels before a list takes it, or a pan that names no way of its own, in points. */
export const SLOP = { android: 8, ios: 10 };

type Ways = { [Key in `${'active' | 'fail'}Offset${'X' | 'Y'}${'Start' | 'End'}`]?: number };
type Config = Ways & {
  enabled?: boolean;
  /** Less than nothing keeps a pan to its view's left or upper edge, as the stack's swipe back does. */
  hitSlop?: { right?: number; bottom?: number };
  minDist?: number;
  minPointers?: number;
  activateAfterLongPress?: number;
};
type Handler = { kind: string; config: Config; viewTag?: number; receiver?: number };
type Send = (name: string, event: object, viewTag: number) => void;

const isBeyond = (way: number, start = -Infinity, end = Infinity) => way < start || way > end;

function takes(config: Config, slop: number, x: number, y: number) {
  const { minDist, activeOffsetXStart, activeOffsetXEnd, activeOffsetYStart, activeOffsetYEnd } = config;
  const hasOffsets = (activeOffsetXStart ?? activeOffsetXEnd ?? activeOffsetYStart ?? activeOffsetYEnd) !== undefined;
  return (
    Math.hypot(x, y) >= (minDist ?? (hasOffsets ? Infinity : slop)) ||
    isBeyond(x, activeOffsetXStart, activeOffsetXEnd) ||
    isBeyond(y, activeOffsetYStart, activeOffsetYEnd)
  );
}

/** Whether a pan gives up. A drag here is too quick for one that waits for a long press. */
const fails = ({ activateAfterLongPress, ...config }: Config, slop: number, x: number, y: number) =>
  isBeyond(x, config.failOffsetXStart, config.failOffsetXEnd) ||
  isBeyond(y, config.failOffsetYStart, config.failOffsetYEnd) ||
  (activateAfterLongPress !== undefined && Math.hypot(x, y) > slop);

const reaches = ({ hitSlop, minPointers = 1 }: Config, { pageX, pageY, width, height }: Box, { x, y }: Finger) =>
  minPointers === 1 && x <= pageX + width + Math.min(0, hitSlop?.right ?? 0) && y <= pageY + height + Math.min(0, hitSlop?.bottom ?? 0);

/** The native half of the gesture library. It knows pans, and which lists are the library's. */
export function createGestures(os: PhoneSystem, toJs: Send, toWorklet: Send) {
  const handlers = new Map<number, Handler>();
  const handlersOf = (viewTag: number, kind: string) =>
    [...handlers].filter(([, it]) => it.viewTag === viewTag && it.kind === kind && it.config.enabled !== false);
  const pansOf = (viewTag: number) => handlersOf(viewTag, 'PanGestureHandler');
  const isLibraryList = (viewTag: number) => handlersOf(viewTag, 'NativeViewGestureHandler').length > 0;

  return {
    module: stubModule({
      createGestureHandler: (kind: string, tag: number, config: Config) => handlers.set(tag, { kind, config }),
      updateGestureHandler: (tag: number, config: Config) => Object.assign(handlers.get(tag) ?? {}, { config }),
      attachGestureHandler: (tag: number, viewTag: number, receiver: number) => Object.assign(handlers.get(tag)!, { viewTag, receiver }),
      dropGestureHandler: (tag: number) => handlers.delete(tag),
    }),
    isLibraryList,
    has: (viewTag: number) => pansOf(viewTag).length > 0 || isLibraryList(viewTag),
    hasEdgeSwipe: (viewTag: number) => pansOf(viewTag).some(([, { config }]) => (config.hitSlop?.right ?? 0) < 0),
    /** Lays a finger on a view, and gives the view's pans, which wait for their way. Ways count from where it came down. */
    begin(viewTag: number, box: Box, finger: Finger) {
      const pans = pansOf(viewTag).filter(([, { config }]) => reaches(config, box, finger));
      return pans.map(([handlerTag, { config, receiver }]) => {
        let state = UNDETERMINED;
        function tell(next: number, x: number, y: number) {
          const change = next === state ? {} : { oldState: state };
          const absoluteX = finger.x + x;
          const absoluteY = finger.y + y;
          const at = { x: absoluteX - box.pageX, y: absoluteY - box.pageY, absoluteX, absoluteY };
          const way = { translationX: x, translationY: y, velocityX: 0, velocityY: 0 };
          const send = receiver === TO_WORKLET ? toWorklet : toJs;
          send(
            next === state ? 'onGestureHandlerEvent' : 'onGestureHandlerStateChange',
            { handlerTag, state: next, ...change, ...at, ...way },
            viewTag,
          );
          state = next;
        }
        tell(BEGAN, 0, 0);
        return {
          takes(x: number, y: number) {
            if (state === BEGAN && fails(config, SLOP[os], x, y)) tell(FAILED, x, y);
            return state === BEGAN && takes(config, SLOP[os], x, y);
          },
          move: (x: number, y: number) => tell(ACTIVE, x, y),
          end: (x: number, y: number) => (state === ACTIVE || state === BEGAN) && tell(state === ACTIVE ? END : FAILED, x, y),
        };
      });
    },
  };
}

export type Gestures = ReturnType<typeof createGestures>;
