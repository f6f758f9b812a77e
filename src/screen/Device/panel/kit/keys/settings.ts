import { number, setting } from '#/core/storage/setting';

export const { get: getPlayerOperateType, set: setPlayerOperateType, use: usePlayerOperateType } = setting('PlayerOperateType', number(1));
