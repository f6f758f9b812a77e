// A variable is a device without a room, whose one function holds its value.
import type { SceneFunInfo } from '#/service/ai.types';
import { toFunKey } from '#/service/funKey';
import type { Context } from '../cloud/context';
import { text } from '../cloud/handler';
import { membersOf } from '../device/behaviour';
import { report } from '../device/control';
import type { Simulation } from '../simulation';
import { newId, now, type Device, type Home, type World } from '../world';

export const VarType = { boolean: 1, number: 2, date: 3, text: 4 };
const PAGE_TYPE = 'scene_variable';
const VALUE = 'current_val';
const NEGATE = 7;

export const isVariable = (device: Device | undefined): device is Device & { pageType: typeof PAGE_TYPE } => device?.pageType === PAGE_TYPE;
export const varTypeOf = ({ properties }: Device) => Number(properties.varType);

export const makeVariable = (world: World, name: string, varType: number): Device => ({
  deviceId: newId(world),
  name,
  pageType: PAGE_TYPE,
  iconIndex: 'scene_action_variable',
  online: true,
  canControl: true,
  funs: [{ funNo: VALUE, funNoName: 'Current value', canRead: true, canControl: true }],
  values: { [VALUE]: ['false', '0', String(now(world))][varType - 1] ?? '' },
  inner: {},
  properties: { varType: String(varType) },
});

export const variableFun = (variable: Device, { say }: Context): SceneFunInfo => ({
  funNo: VALUE,
  funNoName: say('Current value', '当前值'),
  funShowType: 'variable',
  lstCompareType: [VarType.number, VarType.date].includes(varTypeOf(variable)) ? [0, 1, 2] : [0],
});

/** The value side of a scene item about a variable: a typed value, the time, or a function of a device. */
export function operandOf(world: World, home: Home, funVal: string) {
  const { val, devId, funNo } = membersOf(funVal);
  if (devId) return home.devices.find(({ openDeviceId }) => openDeviceId === devId)?.values[toFunKey(text(funNo))] ?? '';
  return val === 'current_time' ? String(now(world)) : text(val);
}

function resultOf(variable: Device, operation: number, operand: string) {
  const value = variable.values[VALUE] ?? '';
  if (operation === 0) return operand;
  if (operation === NEGATE) return String(value !== 'true');
  // A date moves by seconds.
  const a = Number(value);
  const b = Number(operand) * (varTypeOf(variable) === VarType.date ? 1000 : 1);
  const result = [a + b, a - b, a * b, a / b, b - a, b / a][operation - 1];
  return Number.isFinite(result) ? String(result) : value;
}

/** It takes as long as a write to a device, so that two scenes that trigger each other can't block the process. */
export function assignVariable(simulation: Simulation, home: Home, variable: Device, funVal: string) {
  simulation.after(simulation.activity.echo.delayMs, () => {
    const result = resultOf(variable, Number(membersOf(funVal).oper_method) || 0, operandOf(simulation.world, home, funVal));
    report(simulation, home, variable, { [VALUE]: result });
  });
}
