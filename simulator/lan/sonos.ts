// A Sonos player's UPnP services. What it was asked is in the log as `soap`. The phone's search finds players with a `cloudId` and an `ip`.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FunKey } from '#/service/funKey';
import { isOn, numberOf } from '../device/behaviour';
import type { Direct } from '../device/control';
import { sheets, type Song } from '../music/catalogue';
import { pageOf } from '../music/dialects';
import { cue, mannersOf } from '../music/host';
import { placeOf, queueOf, songOf } from '../music/player';
import { sonosLists } from '../music/sonosLists';
import type { Device } from '../world';
import type { LanDevice } from '.';
import { withStatus } from './response';

const escaped = (text: string | number) =>
  String(text).replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;').replaceAll('"', '&quot;');

const elements = (fields: Record<string, string | number>) =>
  Object.entries(fields)
    .map(([name, value]) => `<${name}>${escaped(value)}</${name}>`)
    .join('');

const didl = (entries: string[]) => `<DIDL-Lite xmlns="urn:schemas-upnp-org:metadata-1-0/DIDL-Lite/">${entries.join('')}</DIDL-Lite>`;

const track = ({ id, title, singer, album }: Song) =>
  `<item id="Q:0/${id}">${elements({ 'dc:title': title, 'dc:creator': singer, 'upnp:album': album, 'upnp:albumArtURI': `/getaa?s=1&u=${id}` })}</item>`;

const listed = (element: string, prefix: string, list: keyof typeof sonosLists) =>
  sonosLists[list].map(({ oriId, musicName, artistName, uri }) => {
    const metadata = list === 'favourites' && { 'r:resMD': didl([`<item id="${oriId}"/>`]) };
    return `<${element} id="${prefix}${oriId}">${elements({ 'dc:title': musicName, 'r:description': artistName, res: uri, ...metadata })}</${element}>`;
  });

const timeText = (seconds: number) => new Date(seconds * 1000).toISOString().slice(12, 19);

const modes = ['NORMAL', 'SHUFFLE', 'REPEAT_ONE', 'REPEAT_ALL'];

type Call = { args: Record<string, string>; device: Device; set: (funNo: FunKey, funVal: string | number) => object; direct: Direct };

/** Gives the members of its response, or nothing to refuse. */
type Action = (call: Call) => object | undefined;

const transport: Record<string, Action> = {
  Play: ({ set }) => set('playstatus', 'true'),
  Pause: ({ set }) => set('playstatus', 'false'),
  Previous: ({ set }) => set('skip', 1),
  Next: ({ set }) => set('skip', 2),
  Seek({ args: { Unit, Target = '' }, set, direct, device }) {
    if (Unit === 'TRACK_NR') {
      if (!queueOf(device).songs[Number(Target) - 1]) return undefined;
      cue(direct, device, { ...placeOf(device), track: Number(Target) - 1 }, device.values.playstatus);
      return {};
    }
    const [whole, hours, minutes, seconds] = /^(\d+):([0-5]\d):([0-5]\d)$/.exec(Target) ?? [];
    return whole && Unit === 'REL_TIME'
      ? set('timeposition', (Number(hours) * 3600 + Number(minutes) * 60 + Number(seconds)) * 1000)
      : undefined;
  },
  SetPlayMode: ({ args: { NewPlayMode = '' }, set }) =>
    modes.includes(NewPlayMode) ? set('playmode', modes.indexOf(NewPlayMode) || 4) : undefined,
  GetTransportSettings: ({ device }) => ({ PlayMode: modes[numberOf(device.values.playmode)] ?? 'NORMAL' }),
  GetTransportInfo: ({ device }) => ({ CurrentTransportState: isOn(device.values.playstatus) ? 'PLAYING' : 'PAUSED_PLAYBACK' }),
  GetPositionInfo({ direct, device }) {
    direct.reportProgress();
    const song = songOf(device);
    return {
      TrackDuration: timeText(song.duration),
      TrackMetaData: didl([track(song)]),
      RelTime: timeText(numberOf(device.values.timeposition) / 1000),
    };
  },
  RemoveAllTracksFromQueue: ({ set }) => set('playstatus', 'false'),
  AddURIToQueue({ args: { EnqueuedURI = '' }, direct, device }) {
    const sheet = Number(/\?id=(\d+)&amp;flags/.exec(EnqueuedURI)?.[1]) - 1;
    if (mannersOf(device).refusesQueue || !sheets[sheet]) return undefined;
    cue(direct, device, { sheet, track: 0 }, 'false');
    return { FirstTrackNumberEnqueued: 1 };
  },
};

const rendering: Record<string, Action> = {
  GetVolume: ({ device }) => ({ CurrentVolume: numberOf(device.values.vol) }),
  SetVolume: ({ args, set }) => set('vol', numberOf(args.DesiredVolume)),
  GetMute: ({ device }) => ({ CurrentMute: Number(isOn(device.values.mute)) }),
  SetMute: ({ args, set }) => set('mute', String(isOn(args.DesiredMute))),
};

const directory: Record<string, Action> = {
  Browse({ args: { ObjectID = '', StartingIndex, RequestedCount }, device }) {
    const all = {
      'FV:2': listed('item', 'FV:2/', 'favourites'),
      'SQ:': listed('container', 'SQ:', 'playLists'),
      'Q:0': queueOf(device).songs.map(track),
    }[ObjectID];
    return all && { Result: didl(pageOf(all, Number(StartingIndex), RequestedCount)), TotalMatches: all.length };
  },
};

const envelope = (content: string) =>
  `<s:Envelope xmlns:s="http://schemas.xmlsoap.org/soap/envelope/"><s:Body>${content}</s:Body></s:Envelope>`;

const service =
  (name: string, actions: Record<string, Action>): LanDevice['paths'][string] =>
  (device, { headers, body }, { simulation, direct }) => {
    const urn = `urn:schemas-upnp-org:service:${name}:1`;
    const action = String(headers.soapaction).replace(`${urn}#`, '');
    const args = Object.fromEntries([...body.matchAll(/<(\w+)>([^<]*)<\/\1>/g)].map(([, key = '', value = '']) => [key, value]));
    simulation.operator.log.add('soap', { deviceId: device.deviceId, action, args });
    function set(funNo: FunKey, funVal: string | number) {
      direct.write({ funNo, funVal: String(funVal) });
      return {};
    }
    const isKnown = Object.hasOwn(actions, action) && body.includes(`<u:${action} xmlns:u="${urn}">`);
    const answer = isKnown ? actions[action]?.({ args, device, set, direct }) : undefined;
    return answer
      ? envelope(`<u:${action}Response xmlns:u="${urn}">${elements({ ...answer })}</u:${action}Response>`)
      : withStatus(500, envelope('<s:Fault><faultstring>UPnPError</faultstring></s:Fault>'));
  };

export const sonos: LanDevice = {
  port: 1400,
  paths: {
    '/MediaRenderer/AVTransport/Control': service('AVTransport', transport),
    '/MediaRenderer/RenderingControl/Control': service('RenderingControl', rendering),
    '/MediaServer/ContentDirectory/Control': service('ContentDirectory', directory),
    '/getaa': (_, { query }) =>
      readFileSync(join(__dirname, `../../src/img/art/cover-${(Math.abs(Math.trunc(numberOf(String(query.u))) - 1) % 5) + 1}.svg`), 'utf8'),
  },
};
