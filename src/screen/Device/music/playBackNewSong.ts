import { app } from '#/core/app';
import { sendLargeCommand } from '#/core/music/hostRequests';
import type { Song } from '#/device/musicInfo';
import { backNewPlayCommand, isForbidden, type BackNewList } from '#/device/musicSelect';
import { toastFailure } from './library/change';

export async function playBackNewSong(deviceId: string, song: Song, from?: BackNewList) {
  if (isForbidden(song)) app.toast(app.text('playBackNewSong_noauth'));
  else await toastFailure(sendLargeCommand(deviceId, 'musicselect', backNewPlayCommand(song, from)), 'combined_play_failed');
}
