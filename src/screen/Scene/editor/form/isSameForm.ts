import type { SceneForm } from '#/service/ai.types';
import { prepareForm, type Opening } from './load';
import { requestOf } from './save';

/**
 * The service words these anew each time, gives ids to new rows, and finds out which of them a gateway can do by itself. A renamed device
 * changes no scene.
 */
const ignoredFields = [
  'name',
  'desc',
  'structName',
  'netDeviceName',
  'funNoName',
  'funValName',
  'uuid',
  'sceneId',
  'randomId',
  'logicDistributedTaskTag',
];

/** What a row is where it doesn't say, unless that is 0, false or empty. */
const defaults: Readonly<Record<string, unknown>> = { timeStatus: 1, varType: 1 };

const isDefault = (key: string, value: unknown) =>
  value == null || value === '' || value === false || (Array.isArray(value) && !value.length) || value === (defaults[key] ?? 0);

function comparable(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(comparable);
  if (typeof value !== 'object' || !value) return value;
  const fields = Object.entries(value).filter(([key, each]) => !ignoredFields.includes(key) && !isDefault(key, each));
  return Object.fromEntries(fields.sort(([one], [other]) => (one < other ? -1 : 1)).map(([key, each]) => [key, comparable(each)]));
}

/**
 * Whether two versions of a stored scene mean the same. The editor sends every field, and the service may leave out what is as in a new
 * scene, so both are compared as the editor would send them.
 */
export function isSameForm(opening: Opening, ...versions: [Partial<SceneForm>, Partial<SceneForm>]) {
  const [one, other] = versions.map((version) => JSON.stringify(comparable(requestOf(prepareForm(opening, version), false))));
  return one === other;
}
