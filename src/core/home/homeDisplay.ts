// This phone's display settings for a home's Home tab.
import { checkParseJson } from '../format/check';
import { useHomeId } from '../account/session';
import { getAllHomeState, setAllHomeState, useAllHomeState } from '../storage/settings';

export const Gesture = { tap: '1', longPress: '2', none: '3' } as const;
export type Gesture = (typeof Gesture)[keyof typeof Gesture];

/** Each gesture with its text key, in the order in which they are offered. */
export const gestureNames = [
  [Gesture.tap, 'click'],
  [Gesture.longPress, 'long_press_button'],
  [Gesture.none, 'disable'],
] as const;

export type HomeDisplayState = {
  /** The gestures on a chip of running devices: one switches the whole category, the other lists its devices. */
  controlMode: Gesture;
  detailMode: Gesture;
  /** The strip of running devices is shown. */
  homeState: boolean;
  /** The greeting is shown. */
  homeAiBanner: boolean;
};

export type GestureField = 'controlMode' | 'detailMode';

/** It may have been stored as a number. */
const gestureOf = (stored: unknown) => Object.values(Gesture).find((gesture) => gesture === String(stored));

/** Unknown keys are kept, so that saving doesn't lose them. */
export function readDisplay(text: string | undefined): HomeDisplayState {
  const stored = checkParseJson(text);
  return {
    ...stored,
    controlMode: gestureOf(stored.controlMode) ?? Gesture.tap,
    detailMode: gestureOf(stored.detailMode) ?? Gesture.longPress,
    homeState: String(stored.homeState) !== '0',
    homeAiBanner: String(stored.homeAiBanner) !== '0',
  };
}

export const writeDisplay = (state: HomeDisplayState) =>
  JSON.stringify({ ...state, homeState: state.homeState ? '1' : '0', homeAiBanner: state.homeAiBanner ? '1' : '0' });

export const getHomeDisplay = (homeId: string) => readDisplay(getAllHomeState(homeId));
export const setHomeDisplay = (homeId: string, state: HomeDisplayState) => setAllHomeState(writeDisplay(state), homeId);
export const useHomeDisplay = () => readDisplay(useAllHomeState(useHomeId()));

const clashes = {
  controlMode: { other: 'detailMode', notice: 'detail_click_mode_auto_switch' },
  detailMode: { other: 'controlMode', notice: 'device_control_click_mode_auto_switch' },
} as const;

/** A gesture can have only one action. On a clash the other action gets the other gesture, and `notice` is the text key that says so. */
export function chooseGesture(state: HomeDisplayState, field: GestureField, gesture: Gesture) {
  const { other, notice } = clashes[field];
  const next: HomeDisplayState = { ...state, [field]: gesture };
  if (gesture === Gesture.none || gesture !== state[other]) return { next };
  next[other] = gesture === Gesture.tap ? Gesture.longPress : Gesture.tap;
  return { next, notice };
}
