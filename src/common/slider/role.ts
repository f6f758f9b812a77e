import { adjustable } from '#/common/input/adjustable';
import { stepped } from './range';
import type { SliderProps } from './SliderControl';

/** Props by which keys and screen readers know a control that sets one number. `said` is for where number and unit won't do. */
export const asSlider = ({ name, value, range, unit = '', said, disabled = false, onSend }: SliderProps & { said?: string }) => ({
  role: 'slider' as const,
  'aria-label': name,
  'aria-valuemin': range.min,
  'aria-valuemax': range.max,
  'aria-valuenow': value,
  'aria-valuetext': said ?? `${value}${unit}`,
  'aria-disabled': disabled,
  ...adjustable((steps) => {
    const next = stepped(value, steps, range);
    if (!disabled && next !== value) onSend(next);
  }),
});
