import type { Rows } from '#/navigation/row';
import type { IntercomTempKey } from '#/service/akuvox';

type Params = {
  /** `type` 0 is the panel's devices, 1 its scenes, 2 its rooms. */
  Manage: { deviceId: string; type: number; title?: string };
  /** Binds the key `selectedIndex`, from 0, to one of the panel's devices (`type` 0) or scenes (1). */
  SelectBind: { deviceId: string; type: number; selectedIndex: number; title?: string };
  /** `id` is that of the panel's own entry. */
  Edit: { deviceId: string; type: number; id: string; title?: string };
  SelectIcon: { imgId?: number };
  FamilyPhoto: { deviceId: string; /** How many photos the pad has. */ picNum?: number };
  AkuvoxSecret: { deviceId: string; title?: string };
  ShareSecret: { unit: IntercomTempKey; homeName?: string; title?: string };
  AddSecret: { deviceId: string; title?: string };
  YsDoorAccessCardEditScreen: { deviceId: string };
};

type Answers = {
  SelectIcon: number;
  /** Somebody was added. */
  YsDoorAccessCardEditScreen: true;
};

export const routes: Rows<Params, Answers> = {
  Manage: { title: ['present', 'combined_manage_device'], right: [{ text: 'add' }], screen: () => import('./Manage') },
  SelectBind: {
    title: ['present', 'combined_bind_scene'],
    right: [{ text: 'add' }],
    forAdmins: true,
    screen: () => import('./SelectBind'),
  },
  Edit: { title: ['present', 'edit'], right: [{ text: 'save' }], forAdmins: true, screen: () => import('./Edit') },
  SelectIcon: { title: ['fixed', 'select_icon'], noLink: true, screen: () => import('./SelectIcon') },
  FamilyPhoto: { title: ['fixed', 'family_album'], forAdmins: true, screen: () => import('./FamilyPhoto') },
  AkuvoxSecret: { title: ['present', '临时密码'], forAdmins: true, screen: () => import('./AkuvoxSecret') },
  ShareSecret: {
    title: ['present', '二维码'],
    right: [{ text: 'share', glyph: 'common_share' }],
    noLink: true,
    screen: () => import('./ShareSecret'),
  },
  AddSecret: { title: ['present', '新增临时密码'], forAdmins: true, screen: () => import('./AddSecret') },
  YsDoorAccessCardEditScreen: {
    title: ['fixed', 'combined_add_user'],
    noLink: false,
    forAdmins: true,
    screen: () => import('./YsDoorAccessCardEditScreen'),
  },
};
