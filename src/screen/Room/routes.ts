import type { NoParams, Rows } from '#/navigation/row';
import type { Background } from './shared/BackgroundChooser';

type Params = {
  Room: NoParams;
  RoomDetailScreen: { roomId: string; title?: string; categroyId?: string };
  RoomBackground: {
    roomId?: string;
    /** Of a room in another home. */
    homeId?: string;
    bgIndex?: string;
    bgUrl?: string;
  };
  /** The settings of the Rooms tab. Those of a single room are `RoomSetting`, in `Homes/structs`. */
  RoomScreenSetting: { hasMultipleFloors?: boolean };
};

type Answers = { RoomBackground: Background };

export const routes: Rows<Params, Answers> = {
  Room: { stacks: ['tabs'], screen: () => import('./tab/RoomTabScreen') },
  RoomDetailScreen: { vertical: true, screen: () => import('./page/RoomDetailScreen') },
  // Opened on its own, it changes the room.
  RoomBackground: { title: ['fixed', 'room_backgroud'], noLink: false, screen: () => import('./RoomBackground') },
  RoomScreenSetting: { title: ['fixed', 'setting'], screen: () => import('./RoomScreenSetting') },
};
