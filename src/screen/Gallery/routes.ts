import type { Rows } from '#/navigation/row';

export type Params = {
  Gallery: { section?: string };
};

/** Phones carry no gallery. */
export const routes: Rows<Params> = {
  Gallery: {},
};
