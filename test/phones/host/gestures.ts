import { stubModule } from './engine';
import type { Box } from './layout';

// The gesture library's numbers for a gesture's states, and for events that go to a worklet.
const [UNDETERMINED, BEGAN, ACTIVE, END] = [0, 2, 4, 5];
const TO_WORKLET = 1;

const dragSteps = [
  { oldState: UNDETERMINED, state: BEGAN, progress: 0 },
  { oldState: BEGAN, state: ACTIVE, progress: 0 },
  { state: ACTIVE, progress: 1 },
  { oldState: ACTIVE, state: END, progress: 1 },
];

type Config = { enabled?: boolean; hitSlop?: { right?: number } };
type Handler = { kind: string; config: Config; viewTag?: number; receiver?: number };
type Send = (name: string, event: object, viewTag: number) => void;

/** The native half of the gesture library. Gestures never compete here. */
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
    /** Whether a view has an enabled pan gesture that begins at its left edge only, as the stack's swipe back does. */
    hasEdgeSwipe: (viewTag: number) => pansOf(viewTag).some(([, { config }]) => (config.hitSlop?.right ?? 0) < 0),
    /** Plays a drag from a view's centre to the view's own pan gestures. */
    drag(viewTag: number, { width, height }: Box, right: number, down: number) {
      for (const [handlerTag, { receiver }] of pansOf(viewTag)) {
        const send = receiver === TO_WORKLET ? toWorklet : toJs;
        for (const { progress, ...states } of dragSteps) {
          const [translationX, translationY] = [progress * right, progress * down];
          const position = { x: width / 2 + translationX, y: height / 2 + translationY };
          const event = { handlerTag, ...states, ...position, translationX, translationY, velocityX: 0, velocityY: 0 };
          send('oldState' in states ? 'onGestureHandlerStateChange' : 'onGestureHandlerEvent', event, viewTag);
        }
      }
    },
  };
}
