import { membersOf, type Behaviour, type Step } from '../behaviour';

/** Ice making and its speed are set by one command. */
export const iceMaker: Behaviour = (_device, write): Step => {
  if (write?.funNo !== 'multi_ice') return { values: {} };
  const { quick_ice_making, ice_power } = membersOf(write.funVal);
  return { values: { quick_ice_making: String(quick_ice_making), ice_power: String(ice_power) } };
};
