import { checkParseJson } from '#/core/format/check';
import { list, record, text } from '#/core/request/readers';

/** `packeName` starts the app, `http` is the address of its icon. */
const readList = list(record({ packeName: text, appName: text, http: text }, 'packeName'));
export type PlayerApp = NonNullable<ReturnType<typeof readList>>[number];

/** Anything but a list counts as no apps. */
export const readApps = (answer: unknown) => readList(checkParseJson<unknown>(answer)) ?? [];

/** The player uploads the list when it is asked. */
export const appsQuestion = { announce: 'syncresource', request: { type: '4', id: '' }, parse: readApps } as const;
