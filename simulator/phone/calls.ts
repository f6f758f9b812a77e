import { fieldsIn } from '../fields';
import { withoutSecrets } from '../operator/log';
import type { Call, ToPage } from './messages';
import type { Phone } from './phone';

/** Bridges take records as JSON text. Parsed, their secret fields are masked like any others. */
function unpacked(value: unknown): unknown {
  try {
    return typeof value === 'string' && /^[[{]/.test(value) ? JSON.parse(value) : value;
  } catch {
    return value;
  }
}

/** Logs a bridge call of the app, runs it, and sends its callbacks and its result back. */
export async function takeCall(phone: Phone, { id, bridge, operation, args, callbacks }: Call, send: (message: ToPage) => void) {
  try {
    const known = phone.bridges[bridge]?.[operation];
    if (!known) throw new Error(`The phone has no ${bridge}.${operation}.`);
    const names = typeof known.args === 'object' ? known.args[phone.state.os] : known.args;
    const named = (names?.split(' ') ?? []).map((name, index) => [name, unpacked(args[index])]);
    const shown = fieldsIn(withoutSecrets(Object.fromEntries(named)));
    phone.logCall({ bridge, operation, args: shown });
    if (known.page) send({ kind: 'page', title: known.page, fields: shown });

    const given = args.map((value, index) =>
      callbacks.includes(index) ? (...args: unknown[]) => send({ kind: 'callback', id, index, args }) : value,
    );
    send({ kind: 'result', id, value: await (known.run && Reflect.apply(known.run, undefined, given)) });
  } catch (error) {
    send({ kind: 'result', id, error: { message: error instanceof Error ? error.message : String(error), code: fieldsIn(error).code } });
  }
}
