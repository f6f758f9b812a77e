import type { Names } from '#/device/presence';
import type { TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import type { ChoiceRow } from '../kit/rows';

/** A row whose sheet chooses how a sensor works, from a table of names. */
export const namedChoice = (t: (key: TextKey) => string, title: TextKey, fun: FunKey, names: Names): ChoiceRow => ({
  kind: 'choice',
  as: 'sheet',
  title: t(title),
  options: Object.entries(names).map(([value, name]) => ({ value, label: t(name) })),
  write: { fun, hold: false, forAdmins: true },
});
