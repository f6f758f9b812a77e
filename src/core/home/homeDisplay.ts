// How a home's first tab is set up on this phone.
import { checkParseJson } from '../format/check';
import { useHomeId } from '../account/session';
import { getAllHomeState, setAllHomeState, useAllHomeState } from '../storage/settings';

export const Gesture = { tap: '1', longPress: '2', none: '3' } as const;
export type Gesture = (typeof Gesture)[keyof typeof Gesture];

export type HomeDisplayState = {
  /** On a chip of the running devices: what switches its whole category, and what lists its devices. */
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

/** Keys that it doesn't know stay in the record, and are stored again with it. */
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

const rivals = {
  controlMode: { other: 'detailMode', notice: 'detail_click_mode_auto_switch' },
  detailMode: { other: 'controlMode', notice: 'device_control_click_mode_auto_switch' },
} as const;

/** One gesture can't do both: the field that had it takes the other one, and `notice` is the text that says so. */
export function chooseGesture(state: HomeDisplayState, field: GestureField, gesture: Gesture) {
  const { other, notice } = rivals[field];
  const next: HomeDisplayState = { ...state, [field]: gesture };
  if (gesture === Gesture.none || gesture !== state[other]) return { next };
  next[other] = gesture === Gesture.tap ? Gesture.longPress : Gesture.tap;
  return { next, notice };
}
