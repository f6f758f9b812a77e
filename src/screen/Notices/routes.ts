import type { NoParams, Rows, Undeclared } from '#/navigation/row';

type Params = {
  NoticeScreen: NoParams;
  NoticeSettingScreen: NoParams;
  NoticeDisturbScreen: Undeclared;
  NoticeDetailScreen: { logId: string };
  SystemNoticeScreen: { from?: string };
  SceneLogScreen: { sceneId?: string; from?: string };
  AiNoticeScreen: NoParams;
};

export const routes: Rows<Params> = {
  NoticeScreen: {},
  NoticeSettingScreen: {},
  NoticeDisturbScreen: {},
  NoticeDetailScreen: { title: ['fixed', 'message_detail'] },
  SystemNoticeScreen: {},
  SceneLogScreen: { stacks: ['main', 'config'] },
  AiNoticeScreen: { title: ['fixed', '智能通知'], right: [{ text: 'clear', glyph: 'common_clear' }] },
};
