import type { OperationName } from '#/service';
import { ai } from '#/service/ai.example';
import { akuvox } from '#/service/akuvox.example';
import { cloud } from '#/service/cloud.example';
import { device } from '#/service/device.example';
import { dodad } from '#/service/dodad.example';
import { dreame } from '#/service/dreame.example';
import { host } from '#/service/host.example';
import { kavra } from '#/service/kavra.example';
import { main } from '#/service/main.example';
import { music } from '#/service/music.example';
import { orvibo } from '#/service/orvibo.example';
import { player } from '#/service/player.example';
import { security } from '#/service/security.example';
import { virtualDevice } from '#/service/virtualDevice.example';
import { virtualSensor } from '#/service/virtualSensor.example';
import { wireless } from '#/service/wireless.example';
import { wise } from '#/service/wise.example';
import { yhj } from '#/service/yhj.example';
import { ys } from '#/service/ys.example';

/** For rows without a handler. Who writes the handler deletes the example. */
export const examples: Partial<Record<OperationName, unknown>> = {
  ...ai,
  ...akuvox,
  ...cloud,
  ...device,
  ...dodad,
  ...dreame,
  ...host,
  ...kavra,
  ...main,
  ...music,
  ...orvibo,
  ...player,
  ...security,
  ...virtualDevice,
  ...virtualSensor,
  ...wireless,
  ...wise,
  ...yhj,
  ...ys,
};
