import type { Fault } from '../../simulator/operator/faults';
import type { LogEntry } from '../../simulator/operator/log';
import type { BridgeCall } from '../../simulator/phone/phone';
import type { PhoneState } from '../../simulator/phone/state';
import type { World } from '../../simulator/world';

/** The operator's calls to a simulated home. */
export function operatorOf(origin: string) {
  async function call<T = unknown>(name: string, body?: object) {
    const post = body && { method: 'POST', body: JSON.stringify(body) };
    // A connection that is kept open breaks when a long step of the home's clock blocks the process until it has expired.
    const headers = { connection: 'close', ...(body && { 'content-type': 'application/json' }) };
    const answer = await fetch(`${origin}/operator/${name}`, { ...post, headers });
    const text = await answer.text();
    if (!answer.ok) throw new Error(`The operator's "${name}" failed with ${answer.status}: ${text}`);
    return JSON.parse(text || 'null') as T;
  }
  const ofPhone = (name?: string) => (name ? `?phone=${name}` : '');
  return {
    /** A copy of the world, without passwords and tokens. */
    state: () => call<World>('state'),
    /** What arrived lately, newest last. */
    log: () => call<LogEntry[]>('log'),
    /** Without a fault, all faults end. */
    fault: (fault?: Pick<Fault, 'path' | 'kind'> & Partial<Fault>) => call('fault', fault ?? {}),
    value: (value: { deviceId: string; funNo: string | number; funVal: string | number }) => call('value', value),
    weather: (weather: Partial<World['weather']>) => call('weather', weather),
    /** To the phones of a home, or without one to all. */
    push: (event: string, payload?: unknown, homeId?: string) => call<{ reached: number }>('push', { event, payload, homeId }),
    /** Changes the simulated phone, before the app starts or while it runs, and resolves once the app knows. */
    phone: (change: Partial<PhoneState> = {}, name?: string) => call<PhoneState>(`phone${ofPhone(name)}`, change),
    /** Runs an action of one of the phone's facilities, such as `event`. */
    phoneAction: (action: string, fields: object = {}, name?: string) => call(`phone/${action}${ofPhone(name)}`, fields),
    /** The app's bridge calls, newest last, with secrets masked. */
    bridgeCalls: async (name?: string) => (await call<{ calls: BridgeCall[] }>(`phone${ofPhone(name)}`)).calls,
    /** Presses a key of a wall panel, counted from 1, or turns its knob by so many percent. */
    wallKey: (key: { deviceId: string; key?: number; turn?: string; by?: number }) => call('wallKey', key),
    /** Starts or stops live channels, and says for which homes phones are registered on each. */
    channel: (up: { cloud?: boolean; local?: boolean } = {}) => call<Record<'cloud' | 'local', { phones: string[] }>>('channel', up),
  };
}

export type Operator = ReturnType<typeof operatorOf>;
