import type { Rows, Undeclared } from '#/navigation/row';

type Params = {
  HomeListScreen: { inviteId?: string; homeName?: string; from?: string };
  HomeListSelectScreen: { selectHomeFromPage?: (homeId: string) => unknown };
  HomeInviteMemberScreen: { homeId: string };
  AuthListScreen: { from?: string };
  AuthSaveScreen: { refresh?: () => void };
  AddHomeScreen: { refresh?: () => void };
  HomeManageScreen: { homeId: string; refresh?: () => void };
  AddFloorScreen: {
    homeId: string;
    /** Absent for a new floor. */
    floorId?: string;
    title?: string;
    refresh?: () => void;
  };
  FloorManagementScreen: { homeId: string; title?: string };
  RoomManagementScreen: { homeId: string; layerId?: string; title?: string; refresh?: () => void };
  AddRoomScreen: {
    homeId: string;
    /** Absent for a new room. */
    roomId?: string;
    /** The floor. */
    parentId?: string;
    title?: string;
    refresh?: () => void;
  };
  HomeMemberManageScreen: Undeclared;
  HomeMemberDetailScreen: { homeId: string; memberId: string };
};

export const routes: Rows<Params> = {
  HomeListScreen: {},
  HomeListSelectScreen: {},
  HomeInviteMemberScreen: {},
  AuthListScreen: {},
  AuthSaveScreen: { title: ['fixed', 'permission_invitation'] },
  AddHomeScreen: { title: ['fixed', 'combined_create_family'] },
  HomeManageScreen: { title: ['fixed', 'combined_family_manage'], right: [{ text: 'management', color: 'headerRight' }] },
  AddFloorScreen: { title: ['only'] },
  FloorManagementScreen: { title: ['nonEmpty', 'combined_floor_manage'] },
  RoomManagementScreen: { title: ['nonEmpty', 'combined_room_manage'] },
  AddRoomScreen: { title: ['nonEmpty', 'combined_add_room'] },
  HomeMemberManageScreen: { title: ['fixed', 'combined_member_manage'] },
  HomeMemberDetailScreen: { title: ['fixed', 'combined_member_information'] },
};
