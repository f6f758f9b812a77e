import type { Rows } from '#/navigation/row';

export type Params = {
  Gallery: { section?: string };
};

/** Phones carry no gallery: only the browser has its row. */
export const routes = {} as Rows<Params>;
