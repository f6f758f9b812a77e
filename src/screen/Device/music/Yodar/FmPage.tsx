import { checkParseInt, checkParseJson } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { firstText, type Song } from '#/device/musicInfo';
import { playSongId } from '#/device/musicSelect';
import type { ParamsOf } from '#/navigation/goTo';
import { StationsPage, type Station } from '../library/StationsPage';
import { songsIn } from '../songRow';
import { folder, Source } from './nodes';

const SIZE = 20;

/** The values of `option` in a command for the tuner. */
const Command = { scan: 0, remove: 2 };

/** The stations that a Yodar host has stored. */
export default function FmPage({ params: { deviceId } }: { params: ParamsOf<'FmPage'> }) {
  const command = (fields: object) => applyWrites(deviceId, [{ funNo: 'fm', value: JSON.stringify(fields) }]).sent;
  const stationOf = (node: Song): Station => ({
    id: firstText(node, 'id'),
    text: firstText(node, 'url'),
    note: firstText(node, 'name'),
    playing: firstText(node, 'name'),
    play: () => applyWrites(deviceId, playSongId(node.id, '', Source.radio)),
    remove: () => command({ option: Command.remove, id: node.id }),
  });
  return (
    <StationsPage
      deviceId={deviceId}
      load={async (read, page) => {
        const begin = (page - 1) * SIZE;
        const answer = checkParseJson(await read(folder(0, Source.radio)({ begin, size: SIZE })));
        const items = songsIn(answer.nodeList).map(stationOf);
        return { items, more: items.length > 0 && checkParseInt(answer.total) >= begin + SIZE };
      }}
      scan={() => command({ option: Command.scan })}
      scanned={0}
      timeout={10_000}
    />
  );
}
