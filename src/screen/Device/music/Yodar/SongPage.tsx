import { checkParseInt } from '#/core/format/check';
import { ownPicture } from '#/device/musicLibrary';
import type { ParamsOf } from '#/navigation/goTo';
import { YodarList } from '../library/families/yodar';
import { SongPage } from '../library/SongPage';
import { folder, readNodes, songRows, Source } from './nodes';
import { useListChanges } from '../useListChanges';

export default function YodarSongPage({ params: { deviceId, id, title, picUrl, picFlag, ...params } }: { params: ParamsOf<'SongPage'> }) {
  useListChanges(deviceId);
  const type = checkParseInt(params.type, YodarList.library);
  const isOwn = type === YodarList.own;
  const picture = ownPicture(picUrl, picFlag);
  const request = isOwn
    ? (range: { begin: number; size: number }) => ({ funNo: 'album_music_list', id, ...range, source: Source.service })
    : folder(id);
  return (
    <SongPage
      deviceId={deviceId}
      title={title}
      cover={picture ? undefined : picUrl}
      picture={picture}
      isOwn={isOwn}
      shows={isOwn ? 'playLists' : undefined}
      load={(read, page) => readNodes(read, request, page, songRows(deviceId, type, id))}
    />
  );
}
