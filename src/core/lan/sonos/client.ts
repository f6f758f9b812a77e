// What a Sonos player can be asked on the home network. Nothing rejects: commands resolve to false, readings to undefined.
import type { SonosEntry } from '#/service/sonos';
import { checkParseInt } from '../../format/check';
import { formatTime } from '../../format/time';
import type { LanDevice } from '../lanRequest';
import { sonosPicture } from '../sonosDiscovery';
import { child, children, escapeXml, parseXml, soap, textOf, type Arguments } from './soap';

const modeNames: Partial<Record<number, string>> = { 1: 'SHUFFLE', 2: 'REPEAT_ONE', 3: 'REPEAT_ALL' };
const modeNumbers: Partial<Record<string, number>> = {
  '': 0,
  SHUFFLE: 1,
  SHUFFLE_NOREPEAT: 1,
  REPEAT_ONE: 2,
  SHUFFLE_REPEAT_ONE: 2,
  REPEAT_ALL: 3,
};

const lists = {
  favourites: { objectId: 'FV:2', element: 'item', prefix: /^FV:2\//, secondLine: 'r:description' },
  playLists: { objectId: 'SQ:', element: 'container', prefix: /^SQ:/, secondLine: 'r:description' },
  queue: { objectId: 'Q:0', element: 'item', prefix: /^/, secondLine: 'dc:creator' },
};

function secondsIn(time: string) {
  const [, hours = 0, minutes = 0, seconds = 0] = /^(\d+):(\d+):(\d+)/.exec(time)?.map(Number) ?? [];
  return 3600 * hours + 60 * minutes + seconds;
}

export function sonosClient(player: LanDevice) {
  const transport = (action: string, args?: Arguments) => soap(player, 'AVTransport', action, { InstanceID: 0, ...args });
  const rendering = (action: string, args?: Arguments, timeout?: number) =>
    soap(player, 'RenderingControl', action, { InstanceID: 0, Channel: 'Master', ...args }, timeout);

  type Response = ReturnType<typeof soap>;
  const confirmed = async (response: Response) => (await response) !== undefined;
  async function reading<T>(response: Response, name: string, read: (text: string) => T) {
    const element = await response;
    return element === undefined ? undefined : read(textOf(element, name));
  }
  const wholeNumber = (text: string) => (/^\d+$/.test(text) ? Number(text) : undefined);
  const picture = (address: string) => (address.startsWith('/') ? sonosPicture(player, address) : address);
  const play = () => confirmed(transport('Play', { Speed: 1 }));

  return {
    play,
    pause: () => confirmed(transport('Pause', { Speed: 1 })),
    prev: () => confirmed(transport('Previous')),
    next: () => confirmed(transport('Next')),
    seek: (seconds: number) => confirmed(transport('Seek', { Unit: 'REL_TIME', Target: formatTime(seconds) })),
    /** The first entry of the queue is 1. */
    seekTrack: (track: number) => confirmed(transport('Seek', { Unit: 'TRACK_NR', Target: track })),
    setPlayMode: (mode: number) => confirmed(transport('SetPlayMode', { NewPlayMode: modeNames[mode] ?? 'NORMAL' })),
    setVolume: (volume: number) => confirmed(rendering('SetVolume', { DesiredVolume: volume }, 10_000)),
    setMute: (mute: boolean) => confirmed(rendering('SetMute', { DesiredMute: Number(mute) })),
    getPlayMode: () => reading(transport('GetTransportSettings'), 'PlayMode', (name) => modeNumbers[name] ?? 4),
    getPlayState: () => reading(transport('GetTransportInfo'), 'CurrentTransportState', (state) => state === 'PLAYING'),
    getVolume: () => reading(rendering('GetVolume'), 'CurrentVolume', wholeNumber),
    getMute: () => reading(rendering('GetMute'), 'CurrentMute', wholeNumber),

    async getCurrentMusicInfo() {
      const info = await transport('GetPositionInfo');
      if (info === undefined) return undefined;
      const item = child(child(parseXml(textOf(info, 'TrackMetaData')), 'DIDL-Lite'), 'item');
      return {
        duration: secondsIn(textOf(info, 'TrackDuration')),
        relTime: secondsIn(textOf(info, 'RelTime')),
        title: textOf(item, 'dc:title'),
        creator: textOf(item, 'dc:creator'),
        album: textOf(item, 'upnp:album'),
        cover: picture(textOf(item, 'upnp:albumArtURI')),
      };
    },

    async browse(name: keyof typeof lists, start: number, count: number) {
      const { objectId, element, prefix, secondLine } = lists[name];
      const args = {
        ObjectID: objectId,
        BrowseFlag: 'BrowseDirectChildren',
        Filter: '*',
        StartingIndex: start,
        RequestedCount: count,
        SortCriteria: '',
      };
      const response = await soap(player, 'ContentDirectory', 'Browse', args, 5000);
      const result = textOf(response, 'Result');
      const document = parseXml(result);
      if (response === undefined || (result && !document)) return undefined;
      const list = children(child(document, 'DIDL-Lite'), element).map((entry): SonosEntry => ({
        oriId: textOf(child(entry, '$'), 'id').replace(prefix, ''),
        musicName: textOf(entry, 'dc:title'),
        artistName: textOf(entry, secondLine),
        smallUrl: picture(textOf(entry, 'upnp:albumArtURI')),
        sonosUri: escapeXml(textOf(entry, 'res')),
        sonosMetaData: escapeXml(textOf(entry, 'r:resMD')),
      }));
      return { list, total: checkParseInt(textOf(response, 'TotalMatches')) };
    },

    /** Replaces the queue. Both texts are already escaped. */
    async playMusic(uri: string, metadata: string) {
      // Checked before the queue is emptied.
      if (`${uri}${metadata}`.includes('<')) return false;
      const entry = {
        EnqueuedURI: { escaped: uri },
        EnqueuedURIMetaData: { escaped: metadata },
        DesiredFirstTrackNumberEnqueued: 0,
        EnqueueAsNext: 0,
      };
      return (await confirmed(transport('RemoveAllTracksFromQueue'))) && (await confirmed(transport('AddURIToQueue', entry))) && play();
    },
  };
}
