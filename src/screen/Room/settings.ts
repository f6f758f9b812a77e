import { bit, setting } from '#/core/storage/setting';

export const {
  get: getRoomScreenGridMode,
  set: setRoomScreenGridMode,
  use: useRoomScreenGridMode,
} = setting('room_screen_grid_mode', bit());
export const {
  get: getRoomScreenShowBgSource,
  set: setRoomScreenShowBgSource,
  use: useRoomScreenShowBgSource,
} = setting('room_screen_show_bg_source', bit(true));
