import { json, setting } from '#/core/storage/setting';

export const { get: getCityListStorage, set: setCityListStorage } = setting('cityList', json<unknown[]>([]));
