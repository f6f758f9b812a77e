import { zoneClock } from '#/core/format/zone';
import { addDevice, removeDevice } from '../changes';
import { zoneOf } from '../cloud/calendar';
import type { Context } from '../cloud/context';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { deviceOf, managedHome, nameOf } from '../cloud/things';
import { isVariable, makeVariable, VarType, varTypeOf } from '../scene/variables';
import type { Device } from '../world';

function shownValue(variable: Device, context: Context) {
  const value = variable.values.current_val ?? '';
  if (varTypeOf(variable) === VarType.boolean) return value === 'true' ? context.say('True', '真') : context.say('False', '假');
  if (varTypeOf(variable) !== VarType.date || !Number(value)) return value;
  return new Date(zoneClock(zoneOf(context), Number(value))).toISOString().slice(0, 19).replace('T', ' ');
}

export const sceneVariables: Handlers<'ai'> = {
  getVariableList: ({ varName }, context) => ({
    lst: context.home.devices
      .filter((device) => isVariable(device) && device.name.includes(varName))
      .map((each) => ({ uuid: each.deviceId, name: each.name, varType: varTypeOf(each), currentVal: shownValue(each, context) })),
  }),
  addVariable({ varName, varType }, context) {
    if (!Object.values(VarType).includes(Number(varType))) refuse('This type does not exist.', '类型不存在');
    addDevice(context, managedHome(context), makeVariable(context.world, nameOf(varName), Number(varType)));
  },
  delVariable({ uuid }, context) {
    const variable = deviceOf(managedHome(context), uuid);
    if (!isVariable(variable)) refuse('This variable does not exist.', '变量不存在');
    removeDevice(context, context.home, variable);
  },
};
