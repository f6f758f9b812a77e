import type { Rows, Undeclared } from '#/navigation/row';

type Params = {
  Manage: Undeclared;
  SelectBind: Undeclared;
  Edit: Undeclared;
  SelectIcon: Undeclared;
  FamilyPhoto: Undeclared;
  AkuvoxSecret: { deviceId: string; title?: string };
  ShareSecret: Undeclared;
  AddSecret: { deviceId: string; title?: string };
  YsDoorAccessCardEditScreen: Undeclared;
};

export const routes: Rows<Params> = {
  Manage: { title: ['present', 'combined_manage_device'], right: [{ text: 'add' }] },
  SelectBind: { title: ['present', 'combined_bind_scene'], right: [{ text: 'add' }] },
  Edit: { title: ['present', 'edit'], right: [{ text: 'save' }] },
  SelectIcon: { title: ['fixed', 'select_icon'] },
  FamilyPhoto: { title: ['fixed', 'family_album'] },
  AkuvoxSecret: { title: ['present', '临时密码'] },
  ShareSecret: { title: ['present', '二维码'], right: [{ text: 'share', glyph: 'common_share' }] },
  AddSecret: { title: ['present', '新增临时密码'] },
  YsDoorAccessCardEditScreen: { title: ['fixed', 'combined_add_user'] },
};
