import type { NoParams, Rows } from '#/navigation/row';

/** Without `homeId` a screen shows the current home. */
type InHome = { homeId?: string };

type Params = {
  HomeListScreen: { inviteId?: string; homeName?: string; from?: string };
  HomeListSelectScreen: NoParams;
  /** With `id`, an invitation code, it only asks whether to join. */
  HomeInviteMemberScreen: InHome & { id?: string };
  AuthListScreen: { from?: string };
  AuthSaveScreen: NoParams;
  AddHomeScreen: NoParams;
  /** The home "-1" is a draft that is never loaded or saved. */
  HomeManageScreen: InHome;
  AddFloorScreen: InHome & { /** Absent for a new floor. */ floorId?: string; title?: string };
  FloorManagementScreen: InHome & { title?: string };
  RoomManagementScreen: InHome & { /** Absent or "-1" for all rooms. */ layerId?: string; title?: string };
  AddRoomScreen: InHome & {
    /** Absent for a new room. */
    roomId?: string;
    /** The floor of a new room. */
    parentId?: string;
    title?: string;
  };
  RoomSetting: { roomId: string };
  HomeMemberManageScreen: InHome & { type?: 'changeAdmin' };
  HomeMemberDetailScreen: InHome & { memberId: string };
};

/** The chosen home's id. */
type Answers = { HomeListSelectScreen: string };

export const routes: Rows<Params, Answers> = {
  HomeListScreen: { screen: () => import('./home/HomeListScreen') },
  // Opened on its own, it switches to the home.
  HomeListSelectScreen: { screen: () => import('./home/HomeListSelectScreen'), noLink: false },
  HomeInviteMemberScreen: { screen: () => import('./members/HomeInviteMemberScreen') },
  AuthListScreen: { screen: () => import('./shares/AuthListScreen') },
  AuthSaveScreen: { title: ['fixed', 'permission_invitation'], screen: () => import('./shares/AuthSaveScreen') },
  AddHomeScreen: { title: ['fixed', 'combined_create_family'], screen: () => import('./home/AddHomeScreen') },
  HomeManageScreen: {
    title: ['fixed', 'combined_family_manage'],
    right: [{ text: 'management', color: 'headerRight' }],
    screen: () => import('./home/HomeManageScreen'),
  },
  AddFloorScreen: { title: ['only'], screen: () => import('./structs/AddFloorScreen') },
  FloorManagementScreen: { title: ['nonEmpty', 'combined_floor_manage'], screen: () => import('./structs/FloorManagementScreen') },
  RoomManagementScreen: { title: ['nonEmpty', 'combined_room_manage'], screen: () => import('./structs/RoomManagementScreen') },
  AddRoomScreen: { title: ['nonEmpty', 'combined_add_room'], screen: () => import('./structs/AddRoomScreen') },
  RoomSetting: { title: ['fixed', 'room_setup'], forAdmins: true, screen: () => import('./structs/RoomSetting') },
  HomeMemberManageScreen: { title: ['fixed', 'combined_member_manage'], screen: () => import('./members/HomeMemberManageScreen') },
  HomeMemberDetailScreen: { title: ['fixed', 'combined_member_information'], screen: () => import('./members/HomeMemberDetailScreen') },
};
