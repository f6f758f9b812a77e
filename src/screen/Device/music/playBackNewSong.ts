import { host } from '#/core/host';
import { sendLargeCommand } from '#/core/music/askHost';
import type { Song } from '#/device/musicInfo';
import { backNewPlayCommand, isForbidden, type BackNewList } from '#/device/musicSelect';

export async function playBackNewSong(deviceId: string, song: Song, from?: BackNewList) {
  if (isForbidden(song)) host.toast(host.text('playBackNewSong_noauth'));
  else await sendLargeCommand(deviceId, 'musicselect', backNewPlayCommand(song, from));
}
