import type { NoParams, Rows } from '#/navigation/row';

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
  RoomScreenSetting: { hasMultipleFloors?: boolean };
};

export const routes: Rows<Params> = {
  Room: { stacks: ['tabs'], screen: () => import('./tab/RoomTabScreen') },
  RoomDetailScreen: { vertical: true, screen: () => import('./page/RoomDetailScreen') },
  RoomBackground: { title: ['fixed', 'room_backgroud'], screen: () => import('./RoomBackground') },
  RoomScreenSetting: { title: ['fixed', 'setting'], screen: () => import('./RoomScreenSetting') },
};
