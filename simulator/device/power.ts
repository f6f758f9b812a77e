import { isOn, type Behaviour, type Step } from './behaviour';

const WATTS = 86;

/** Plugs and breakers: nothing flows while they are off. */
export const power: Behaviour = (_device, write): Step => {
  if (write?.funNo !== 'switch' && write?.funNo !== 'plug_status') return { values: {} };
  const watts = isOn(write.funVal) ? WATTS : 0;
  return { values: { power: String(watts), electric: String(Number((watts / 230).toFixed(2))) } };
};
