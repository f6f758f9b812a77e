import type { PickRow } from './options';

/** What a rejected load or save may carry. A reply of the service has its reason in `msg`. */
type Failure = {
  message?: unknown;
  msg?: unknown;
  /** Whoever rejects has told the user already. */
  suppressToast?: boolean;
  homeKitSubmittedItemIds?: readonly string[];
  /** Id to what went wrong with that row. */
  homeKitFailedItemTags?: Readonly<Record<string, string>>;
};

export type Tags = Readonly<Record<string, Pick<PickRow, 'tagText' | 'tagType'>>>;

const read = (error: unknown): Failure => (typeof error === 'object' && error ? error : { message: error });

/** What to tell the user; empty when nothing. */
export function reasonOf(error: unknown, otherwise: string) {
  const { message, msg, suppressToast } = read(error);
  return suppressToast ? '' : ([message, msg].find((text): text is string => typeof text === 'string' && text !== '') ?? otherwise);
}

/** A submitted row that did not fail loses the tag it had. */
export function tagsOf(error: unknown): Tags {
  const { homeKitSubmittedItemIds: submitted = [], homeKitFailedItemTags: failed } = read(error);
  return failed ? Object.fromEntries(submitted.map((id) => [id, { tagText: failed[id], tagType: 'danger' }])) : {};
}
