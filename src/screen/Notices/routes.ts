import type { NoParams, Rows } from '#/navigation/row';

type Params = {
  NoticeScreen: NoParams;
  NoticeSettingScreen: NoParams;
  NoticeDisturbScreen: NoParams;
  NoticeDetailScreen: { logId?: string };
  SystemNoticeScreen: { from?: string };
  SceneLogScreen: { sceneId?: string; from?: string };
  AiNoticeScreen: NoParams;
};

export const routes: Rows<Params> = {
  NoticeScreen: { screen: () => import('./NoticeScreen') },
  NoticeSettingScreen: { screen: () => import('./NoticeSettingScreen') },
  NoticeDisturbScreen: { screen: () => import('./NoticeDisturbScreen') },
  NoticeDetailScreen: { title: ['fixed', 'message_detail'], screen: () => import('./NoticeDetailScreen') },
  SystemNoticeScreen: { screen: () => import('./SystemNoticeScreen') },
  SceneLogScreen: { stacks: ['main', 'config'], screen: () => import('./SceneLogScreen') },
  AiNoticeScreen: {
    title: ['fixed', '智能通知'],
    right: [{ text: 'clear', glyph: 'common_clear' }],
    screen: () => import('./AiNoticeScreen'),
  },
};
