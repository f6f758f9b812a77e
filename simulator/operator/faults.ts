import type { FastifyReply } from 'fastify';
import { refuse, unauthorized } from '../cloud/refuse';
import type { Simulation } from '../simulation';
import { readChanges, type Changes } from './alter';

export const faultKinds = ['refuse', 'unauthorized', 'drop', 'lose', 'delay', 'alter'] as const;

/**
 * The next `times` requests of a path wait for `ms`, and then fail as `kind` says. `drop` carries nothing out; with `lose` the request is
 * carried out, and only its answer never arrives. `alter` answers normally, with `set` applied.
 */
export type Fault = { path: string; kind: (typeof faultKinds)[number]; ms: number; times: number; set?: Changes };

/** A fault out of what the operator sent, or nothing when that makes no sense. */
export function readFault({ path, kind: named, ms, times = 1, set }: Record<string, unknown>): Fault | undefined {
  const kind = faultKinds.find((each) => each === named);
  const wait = Number(ms ?? (kind === 'delay' ? 3000 : 0));
  if (!kind || typeof path !== 'string' || !path.startsWith('/') || !(wait >= 0) || !(Number(times) >= 1)) return undefined;
  const fault = { path: path.replace(/^\/(app|test)(?=\/)/, ''), kind, ms: wait, times: Math.floor(Number(times)) };
  if (kind !== 'alter') return fault;
  const changes = readChanges(set);
  return changes && { ...fault, set: changes };
}

/** A browser silently repeats a request whose connection ends before the first byte, so the line breaks within the answer. */
export function breakOff(reply: FastifyReply) {
  reply.hijack();
  reply.raw.socket?.end('HTTP/1.1 200 OK\r\ncontent-length: 2\r\ncache-control: no-store\r\n\r\n{');
}

/** Uses up one time of a path's oldest fault. */
export function takeFault({ operator }: Pick<Simulation, 'operator'>, path: string) {
  const fault = operator.faults.find((each) => each.path === path);
  if (fault && --fault.times === 0) operator.faults.splice(operator.faults.indexOf(fault), 1);
  return fault;
}

/** Applies the oldest fault of a path to this request, and returns it for what is left to do with the answer. */
export async function sufferFault(simulation: Simulation, path: string) {
  const { after } = simulation;
  const fault = takeFault(simulation, path);
  if (!fault) return undefined;
  if (fault.ms) await new Promise<void>((resolve) => after(fault.ms, resolve));
  if (fault.kind === 'refuse') refuse('The service refused the request.', '服务拒绝了该请求');
  if (fault.kind === 'unauthorized') unauthorized();
  return fault;
}
