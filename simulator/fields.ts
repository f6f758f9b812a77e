import { isNestedTooDeeply } from './nesting';

/** A received payload's fields, whatever was sent. One that is nested too deeply has none. */
export const fieldsIn = (payload: unknown) =>
  ({ ...(typeof payload === 'object' && !isNestedTooDeeply(payload) && payload) }) as Record<string, unknown>;
