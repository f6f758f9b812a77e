import type { NoParams, Rows, Undeclared } from '#/navigation/row';

type Params = {
  Room: NoParams;
  RoomDetailScreen: { roomId: string; title?: string; categroyId?: string };
  RoomBackground: {
    roomId?: string;
    bgIndex?: string;
    bgUrl?: string;
    fromAddRoomScreen?: boolean;
    change?: (background: { bgIndex?: string; bgUrl?: string }) => void;
  };
  RoomSetting: { roomId: string };
  RoomScreenSetting: Undeclared;
};

export const routes: Rows<Params> = {
  Room: { stacks: ['tabs'], screen: () => import('./tab/RoomTabScreen') },
  RoomDetailScreen: { vertical: true, screen: () => import('./page/RoomDetailScreen') },
  RoomBackground: { title: ['fixed', 'room_backgroud'], screen: () => import('./RoomBackground') },
  RoomSetting: { title: ['fixed', 'room_setup'] },
  RoomScreenSetting: { title: ['fixed', 'setting'] },
};
