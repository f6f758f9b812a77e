import { stubModule } from './engine';
import type { Box } from './layout';

// The gesture library's numbers for a gesture's states, and for events that go to a worklet.
const [UNDETERMINED, FAILED, BEGAN, ACTIVE, END] = [0, 1, 2, 4, 5];
const TO_WORKLET = 1;

/** A place in the window. */
export type Finger = { x: number; y: number };

/** A pan that names no way of its own takes the finger after so many points. */
const MIN_DISTANCE = 10;

type Offsets = { [Key in `activeOffset${'X' | 'Y'}${'Start' | 'End'}`]?: number };
type Config = Offsets & { enabled?: boolean; hitSlop?: { right?: number }; minDist?: number };
type Handler = { kind: string; config: Config; viewTag?: number; receiver?: number };
type Send = (name: string, event: object, viewTag: number) => void;

function takes({ minDist, activeOffsetXStart, activeOffsetXEnd, activeOffsetYStart, activeOffsetYEnd }: Config, x: number, y: number) {
  const hasOffsets = (activeOffsetXStart ?? activeOffsetXEnd ?? activeOffsetYStart ?? activeOffsetYEnd) !== undefined;
  return (
    Math.hypot(x, y) >= (minDist ?? (hasOffsets ? Infinity : MIN_DISTANCE)) ||
    x < (activeOffsetXStart ?? -Infinity) ||
    x > (activeOffsetXEnd ?? Infinity) ||
    y < (activeOffsetYStart ?? -Infinity) ||
    y > (activeOffsetYEnd ?? Infinity)
  );
}

/** Whether a pan begins at its view's left edge only, as the stack's swipe back does. */
const isEdgeSwipe = ({ config }: Handler) => (config.hitSlop?.right ?? 0) < 0;

/** The native half of the gesture library, which knows pans only. */
export function createGestures(toJs: Send, toWorklet: Send) {
  const handlers = new Map<number, Handler>();
  const pansOf = (viewTag: number) =>
    [...handlers].filter(([, it]) => it.viewTag === viewTag && it.kind === 'PanGestureHandler' && it.config.enabled !== false);

  return {
    module: stubModule({
      createGestureHandler: (kind: string, tag: number, config: Config) => handlers.set(tag, { kind, config }),
      updateGestureHandler: (tag: number, config: Config) => Object.assign(handlers.get(tag) ?? {}, { config }),
      attachGestureHandler: (tag: number, viewTag: number, receiver: number) => Object.assign(handlers.get(tag)!, { viewTag, receiver }),
      dropGestureHandler: (tag: number) => handlers.delete(tag),
    }),
    has: (viewTag: number) => pansOf(viewTag).length > 0,
    hasEdgeSwipe: (viewTag: number) => pansOf(viewTag).some(([, pan]) => isEdgeSwipe(pan)),
    /** Lays a finger on a view, and gives the view's pans, which wait for their way. Ways count from where it came down. */
    begin(viewTag: number, { pageX, pageY }: Box, finger: Finger) {
      const pans = pansOf(viewTag).filter(([, pan]) => !isEdgeSwipe(pan));
      return pans.map(([handlerTag, { config, receiver }]) => {
        let state = UNDETERMINED;
        function tell(next: number, x: number, y: number) {
          const change = next === state ? {} : { oldState: state };
          const [absoluteX, absoluteY] = [finger.x + x, finger.y + y];
          const at = { x: absoluteX - pageX, y: absoluteY - pageY, absoluteX, absoluteY };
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
          takes: (x: number, y: number) => takes(config, x, y),
          move: (x: number, y: number) => tell(ACTIVE, x, y),
          end: (x: number, y: number) => tell(state === ACTIVE ? END : FAILED, x, y),
        };
      });
    },
  };
}

export type Gestures = ReturnType<typeof createGestures>;
