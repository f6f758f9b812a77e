import { aftersale } from './aftersale';
import { ai } from './ai';
import { aircon } from './aircon';
import { akuvox } from './akuvox';
import { aqara } from './aqara';
import { auth } from './auth';
import { card } from './card';
import { category } from './category';
import { circRhythm } from './circRhythm';
import { cloud } from './cloud';
import { cloudAuth } from './cloudAuth';
import { common } from './common';
import { curtain } from './curtain';
import { device } from './device';
import { dodad } from './dodad';
import { dreame } from './dreame';
import { dsm } from './dsm';
import { feedback } from './feedback';
import { floorHeat } from './floorHeat';
import { freshair } from './freshair';
import { fwVerUpgrade } from './fwVerUpgrade';
import { gatelock } from './gatelock';
import { home } from './home';
import { host } from './host';
import { kavra } from './kavra';
import { light } from './light';
import { login } from './login';
import { main } from './main';
import { member } from './member';
import { music } from './music';
import { notify } from './notify';
import { orvibo } from './orvibo';
import { pad } from './pad';
import { pay } from './pay';
import { pic } from './pic';
import { player } from './player';
import { recommend } from './recommend';
import { room } from './room';
import type { AnswerOf } from './row';
import { security } from './security';
import { seqpower } from './seqpower';
import { sonos } from './sonos';
import { stat } from './stat';
import { studyDevice } from './studyDevice';
import { tesla } from './tesla';
import { thinkhome } from './thinkhome';
import { upload } from './upload';
import { videoMatrix } from './videoMatrix';
import { virtualDevice } from './virtualDevice';
import { virtualSensor } from './virtualSensor';
import { voice } from './voice';
import { wireless } from './wireless';
import { wise } from './wise';
import { yhj } from './yhj';
import { ys } from './ys';

/** By the first segment of the path. `cloud` holds what every outside cloud answers under its own prefix. */
export const families = {
  aftersale,
  ai,
  aircon,
  akuvox,
  aqara,
  auth,
  card,
  category,
  circRhythm,
  cloud,
  cloudAuth,
  common,
  curtain,
  device,
  dodad,
  dreame,
  dsm,
  feedback,
  floorHeat,
  freshair,
  fwVerUpgrade,
  gatelock,
  home,
  host,
  kavra,
  light,
  login,
  main,
  member,
  music,
  notify,
  orvibo,
  pad,
  pay,
  pic,
  player,
  recommend,
  room,
  security,
  seqpower,
  sonos,
  stat,
  studyDevice,
  tesla,
  thinkhome,
  upload,
  videoMatrix,
  virtualDevice,
  virtualSensor,
  voice,
  wireless,
  wise,
  yhj,
  ys,
};

type AllOf<Union> = (Union extends unknown ? (each: Union) => void : never) extends (all: infer All) => void ? All : never;

/** Every operation of the cloud service by its name. No name stands in two families. */
export const operations = Object.assign({}, ...Object.values(families)) as Operations;

export type Operations = AllOf<(typeof families)[keyof typeof families]>;
export type OperationName = keyof Operations;

type Converted<R> = R extends { ownReader: true } ? never : R extends { answer: object; path: infer Path extends string } ? Path : never;

/**
 * By path, what the operations answer that declare it. `npm run answers` makes the table in `answers.ts` of this type.
 * @public
 */
export type Answers = { [Name in OperationName as Converted<Operations[Name]>]: AnswerOf<Operations[Name]> };
