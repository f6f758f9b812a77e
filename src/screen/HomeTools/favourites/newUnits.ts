import type { UnitRef } from '#/service/main';

const isSame = (one: UnitRef) => (other: UnitRef) => one.type === other.type && one.uuid === other.uuid;

/** The chosen units that are not listed yet, each once, as the service takes them. */
export const newUnits = (listed: readonly UnitRef[], chosen: readonly UnitRef[]): UnitRef[] =>
  chosen
    .filter((unit, index) => !listed.some(isSame(unit)) && chosen.findIndex(isSame(unit)) === index)
    .map(({ type, uuid }) => ({ type, uuid }));
