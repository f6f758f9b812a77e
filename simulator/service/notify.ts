import type { NotifyConfig, SystemNotice } from '#/service/notify';
import type { Context } from '../cloud/context';
import { flag, type Handlers } from '../cloud/handler';
import { pageOf } from '../cloud/things';
import { stateOf } from '../state';
import type { Account } from '../world';

/** Newest first. */
export const noticesOf = stateOf(({ nickName }: Account): (SystemNotice & { seen: boolean })[] => [
  { title: `Welcome, ${nickName}`, content: 'Your home is ready.', logTime: '2025-11-02 09:30', seen: false },
]);

const configOf = stateOf((_account: Account): NotifyConfig => ({
  enableSystemNotify: true,
  enableSceneNotify: true,
  enableAINotify: true,
  enableNoDisturb: false,
  noDisturbStartSec: 22 * 3600,
  noDisturbEndSec: 7 * 3600,
}));

const toggle = (name: keyof NotifyConfig & `enable${string}`) => (_: unknown, context: Context) => {
  configOf(context.account)[name] = !configOf(context.account)[name];
};

export const notify: Handlers<'notify'> = {
  getNotifyMsgConfig: (_, context) => configOf(context.account),
  toggleSystemNotify: toggle('enableSystemNotify'),
  toggleSceneNotify: toggle('enableSceneNotify'),
  toggleAINotify: toggle('enableAINotify'),

  setNoDisturbConfig({ enable, startSec, endSec }, context) {
    Object.assign(configOf(context.account), {
      enableNoDisturb: flag(enable),
      noDisturbStartSec: Number(startSec) || 0,
      noDisturbEndSec: Number(endSec) || 0,
    });
  },

  getSystemNotifyMsgPageDTO: ({ pageNo, pageSize }, { account }) => pageOf(noticesOf(account), pageNo, pageSize),
  getSystemNotifyWaitViewCount: (_, { account }) => noticesOf(account).filter(({ seen }) => !seen).length,

  clearSystemNotifyMsg(_, { account }) {
    noticesOf(account).length = 0;
  },

  setAllSystemNotifyMsgView(_, { account }) {
    for (const notice of noticesOf(account)) notice.seen = true;
  },
};
