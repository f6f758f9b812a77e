import { useFun } from '#/core/home/useFun';
import type { FunKey } from '#/service/funKey';
import { usePageDevice } from '../../page/context';

/** For the `Press` of a button bound to one function. A toggle writes the opposite of its state; a trigger always writes true. */
export function useFunKey(funNo: FunKey, toggles: boolean) {
  const { on, send } = useFun(usePageDevice(), funNo);
  const semantics = toggles ? ({ role: 'switch', 'aria-checked': on } as const) : undefined;
  return { on, press: { ...semantics, onPress: () => send(!toggles || !on, { hold: true }) } };
}
