import type { NoParams, Rows, Undeclared } from '#/navigation/row';

type Params = {
  Room: NoParams;
  RoomDetailScreen: { roomId: string; title?: string; categroyId?: string };
  RoomBackground: {
    roomId?: string;
    bgIndex?: string | number;
    bgUrl?: string;
    fromAddRoomScreen?: boolean;
    change?: (background: { bgIndex?: string | number; bgUrl?: string }) => void;
  };
  RoomSetting: { roomId: string };
  RoomScreenSetting: Undeclared;
};

export const routes: Rows<Params> = {
  Room: { stacks: ['tabs'] },
  RoomDetailScreen: { vertical: true },
  RoomBackground: { title: ['fixed', 'room_backgroud'] },
  RoomSetting: { title: ['fixed', 'room_setup'] },
  RoomScreenSetting: { title: ['fixed', 'setting'] },
};
