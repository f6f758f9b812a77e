import { json, setting } from '#/core/storage/setting';

/** Read it through `home/cities.ts`, which checks what is stored. */
export const { get: getCityListStorage, set: setCityListStorage } = setting('cityList', json<unknown[]>([]));
