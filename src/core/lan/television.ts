// What a TV says of itself over its interface on the home network. Every change goes through the device's functions.
import { app } from '../app';
import { checkParseInt } from '../format/check';
import { globalData } from '../globals';
import { flag, list, record, text, textOrNumber, type Reader } from '../request/readers';
import { lanRequest, setRelayed } from './lanRequest';

const whole: Reader<number> = (value) => (textOrNumber(value) === undefined ? undefined : checkParseInt(value));

const outputs = list(record({ target: text, volume: whole, mute: flag, minVolume: whole, maxVolume: whole }));
const mode = record({ mode: text });

type Query<Answer> = {
  service: string;
  method: string;
  id: number;
  version?: string;
  params?: object[];
  read: Reader<Answer>;
};
const query = <Answer>(row: Query<Answer>) => row;

const queries = {
  volume: query({ service: 'audio', method: 'getVolumeInformation', id: 33, read: outputs }),
  inputs: query({
    service: 'avContent',
    method: 'getCurrentExternalInputsStatus',
    id: 105,
    version: '1.1',
    read: list(record({ uri: text, title: text, status: flag })),
  }),
  led: query({ service: 'system', method: 'getLEDIndicatorStatus', id: 45, read: mode }),
  powerSaving: query({ service: 'system', method: 'getPowerSavingMode', id: 51, read: mode }),
  apps: query({ service: 'appControl', method: 'getApplicationList', id: 60, read: list(record({ uri: text, title: text })) }),
  speakers: query({
    service: 'audio',
    method: 'getSpeakerSettings',
    id: 67,
    params: [{ target: '' }],
    read: list(record({ target: text, currentValue: text }, 'target')),
  }),
};

export type TvQuery = keyof typeof queries;
export type TvAnswer<Name extends TvQuery> = Exclude<ReturnType<(typeof queries)[Name]['read']>, undefined>;
export type TvOutput = TvAnswer<'volume'>[number];

/** As in a device's properties. The address may name a port. */
export type Television = { ip?: string; password?: string };

const TIMEOUT = 10_000;
const FORBIDDEN = 403;

const hostAndPort = (ip = ''): [address: string, port?: string] => {
  const [address = '', port] = ip.split(':');
  return [address, port];
};

/** A TV that once didn't answer gets its requests over the relay until one of its pages opens anew. */
export const retryDirectly = ({ ip }: Television) => setRelayed(hostAndPort(ip)[0], false);

/** Sends a query to a TV, directly or over the relay. Undefined when it doesn't answer or refuses; a toast has said so. */
export async function queryTelevision<Name extends TvQuery>(
  { ip = '', password = '' }: Television,
  name: Name,
  { silent = false, loading = false } = {},
): Promise<TvAnswer<Name> | undefined> {
  const { service, method, id, version = '1.0', params = [], read }: Query<unknown> = queries[name];
  const [address, port = '80'] = hostAndPort(ip);
  const request = () =>
    lanRequest({ ip: address, port: Number(port) }, `/sony/${service}`, {
      body: { method, id, params, version },
      headers: { 'X-Auth-PSK': password },
      timeout: TIMEOUT,
      loading,
    });

  let reply = await request();
  // The phone may be in another network that has the same addresses.
  const isUnreached = !reply.ok && reply.fault !== 'address' && !reply.json.error;
  if (isUnreached && reply.via === 'direct' && globalData.supportHttpPost) reply = await request();

  const { result, error } = reply.json;
  if (Array.isArray(result)) return (read(result[0]) ?? read([])) as TvAnswer<Name> | undefined;
  // It did answer, so the direct way works.
  if (error && reply.via === 'direct') setRelayed(address, false);
  const [code, message] = Array.isArray(error) ? error : [];
  const reason = checkParseInt(code) === FORBIDDEN ? app.text('tv_refuses_key') : text(message);
  if (!silent) app.toast(reason || app.text('sonytv_error'));
  return undefined;
}
