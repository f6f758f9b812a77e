import { useState } from 'react';
import { applyWrites, type Write } from '#/core/home/control';
import { useDeviceFunValMap, type FunValMap } from '#/core/home/values';
import { firstView, type Lamp, type LampRules, type View } from '#/device/lamp/lamp';
import { usePageDevice } from '../../page/context';

/** What every piece of a light's panel is handed. */
export type LampProps = {
  lamp: Lamp;
  rules: LampRules;
  choose: (change: Partial<View>) => void;
  write: (writes: readonly Write[]) => void;
};

/** Joins the page's device, its live values and the panel's own view. */
export function useLamp(rules: LampRules): LampProps {
  const device = usePageDevice();
  const values = useDeviceFunValMap(device.uuid);
  const following = (view: View, before: FunValMap) => ({
    seen: values,
    view: { ...view, ...rules.follow?.({ device, values, view }, before) },
  });
  const [{ seen, view }, setState] = useState(() => following(firstView, {}));
  // While drawing, so that no frame shows new values on the old page or range.
  if (seen !== values) setState(following(view, seen));

  return {
    lamp: { device, values, view },
    rules,
    choose: (change) => setState((state) => ({ ...state, view: { ...state.view, ...change } })),
    write: (writes) => applyWrites(device.uuid, writes),
  };
}
