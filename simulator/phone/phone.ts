import { EventEmitter } from 'node:events';
import type { Simulation } from '../simulation';
import * as facilities from './facilities';
import type { Action, Facility, Operation } from './facility';
import type { Broadcast } from './messages';
import { changed, initialState, type PhoneState } from './state';

export type BridgeCall = { at: number; bridge: string; operation: string; args: Record<string, unknown> };

const KEPT = 500;

/** One simulated phone. All pages of one browser profile run on it. */
export class Phone extends EventEmitter<{ broadcast: [Broadcast & { number: number }]; change: [before: PhoneState] }> {
  state: PhoneState = initialState();
  readonly bridges: Record<string, Record<string, Operation>> = {};
  readonly actions = new Map<string, Action>();
  /** Newest last, with secrets masked. */
  readonly calls: BridgeCall[] = [];
  readonly broadcasts: (Broadcast & { number: number })[] = [];
  /** For each connected page, the last broadcast that it has taken in. */
  readonly pages = new Map<object, number>();
  /** Whether a page was served that has not connected yet. */
  isStarting = false;

  constructor(simulation: Simulation) {
    super();
    this.setMaxListeners(0);
    for (const { start } of Object.values<Facility>(facilities)) {
      const { bridges = {}, actions = {} } = start?.(this, simulation) ?? {};
      for (const [name, operations] of Object.entries(bridges)) Object.assign((this.bridges[name] ??= {}), operations);
      for (const [name, action] of Object.entries(actions)) this.actions.set(name, action);
    }
  }

  get lastBroadcast() {
    return this.broadcasts.at(-1)?.number ?? 0;
  }

  set(change: Partial<PhoneState>) {
    const before = this.state;
    this.state = changed(before, change);
    this.broadcast({ kind: 'state', state: this.state });
    this.emit('change', before);
  }

  /** A native event for the app: an object on iOS, JSON text on Android. A text is sent as it is. */
  sendEvent(name: string, payload: unknown) {
    this.broadcast({
      kind: 'event',
      name,
      payload: this.state.os === 'ios' || typeof payload === 'string' ? payload : JSON.stringify(payload),
    });
  }

  logCall(call: Omit<BridgeCall, 'at'>) {
    if (this.calls.push({ ...call, at: Date.now() }) > KEPT) this.calls.shift();
  }

  private broadcast(content: Broadcast) {
    const message = { ...content, number: this.lastBroadcast + 1 };
    if (this.broadcasts.push(message) > KEPT) this.broadcasts.shift();
    this.emit('broadcast', message);
  }
}
