// The door through which answers and pushed payloads leave the simulated home, and fields come in.
import { refuse } from '../cloud/refuse';
import type { World } from '../world';
import { hasQuirk } from '.';
import { withoutDefaults } from './defaults';

type Quirks = { world: World };

const isIdName = (name: string) => /^id$|uuid$|Ids?$|IdList$/.test(name);
const isNumeral = (value: string) => /^[1-9]\d{0,14}$/.test(value);

function withTypesMixedUp(value: unknown, name = ''): unknown {
  if (typeof value === 'number' || typeof value === 'boolean') return String(value);
  if (typeof value === 'string') return isIdName(name) && isNumeral(value) ? Number(value) : value;
  if (Array.isArray(value)) return value.map((each) => withTypesMixedUp(each, name));
  // An app returns a button's parameters unchanged.
  if (typeof value !== 'object' || !value || name === 'btnParams') return value;
  return Object.fromEntries(Object.entries(value).map(([key, each]) => [key, withTypesMixedUp(each, key)]));
}

function withNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.map((each) => (typeof each === 'object' ? withNulls(each) : each));
  if (typeof value !== 'object' || !value) return value === '' ? null : (value ?? null);
  return Object.fromEntries(Object.entries(value).map(([key, each]) => [key, withNulls(each)]));
}

function inAnyCase(value: unknown, name = ''): unknown {
  if (typeof value === 'string') return name === 'pageType' ? value.replace(/^\w/, (first) => first.toUpperCase()) : value;
  if (Array.isArray(value)) return value.map((each) => inAnyCase(each));
  if (typeof value !== 'object' || !value) return value;
  return Object.fromEntries(Object.entries(value).map(([key, each]) => [key, inAnyCase(each, key)]));
}

/** What the home sends, with the quirks that are on. */
export function asSent(simulation: Quirks, value: unknown) {
  const spelled = hasQuirk(simulation, 'anyCase') ? inAnyCase(value) : value;
  const cleared = hasQuirk(simulation, 'clearedIsNull') ? withNulls(spelled) : spelled;
  return hasQuirk(simulation, 'numbersAsText') ? withTypesMixedUp(cleared) : cleared;
}

/** An empty record, list or page, at any depth. A flag or figure says something. */
const isNothing = (value: unknown): boolean =>
  value == null ||
  value === '' ||
  (typeof value === 'object' && Object.entries(value).every(([key, each]) => isNothing(each) || (key === 'total' && each === 0)));

/** A reply to a request: `obj` is left out where there is nothing to tell. */
export function replyAsSent(simulation: Quirks, { obj, ...reply }: { code: string; msg: string; obj: unknown }) {
  const kept = hasQuirk(simulation, 'noDefaults') ? withoutDefaults(obj) : obj;
  return hasQuirk(simulation, 'noObj') && isNothing(kept) ? reply : { ...reply, obj: asSent(simulation, kept) };
}

/** Names by which an app refers to something of the home. Others, such as `randomId`, are its own. */
const isReference = (name: string) => /^(uuid|(home|member|floor|room|struct|category|device|scene|condition|result)Ids?)$/.test(name);

function refuseNumbers(value: unknown, name = '') {
  if (typeof value === 'number' && isReference(name)) refuse(`"${name}" is a number, but ids are text.`, `${name} 应为文本`);
  if (typeof value !== 'object' || !value) return;
  for (const [key, each] of Object.entries(value)) refuseNumbers(each, Array.isArray(value) ? name : key);
}

/** Ids in JSON are compared strictly. */
export function checkIds(simulation: Quirks, sent: object) {
  if (hasQuirk(simulation, 'numbersAsText')) refuseNumbers(sent);
}
