import type { NotifyConfig } from '#/service/notify';
import type { Context } from '../cloud/context';
import { flag, type Handlers } from '../cloud/handler';
import { pageOf } from '../cloud/things';

const configOf = ({ account }: Context) =>
  (account.notifyConfig ??= {
    enableSystemNotify: true,
    enableSceneNotify: true,
    enableAINotify: true,
    enableNoDisturb: false,
    noDisturbStartSec: 22 * 3600,
    noDisturbEndSec: 7 * 3600,
  });

const toggle = (name: keyof NotifyConfig & `enable${string}`) => (_: unknown, context: Context) => {
  configOf(context)[name] = !configOf(context)[name];
};

export const notify: Handlers<'notify'> = {
  getNotifyMsgConfig: (_, context) => configOf(context),
  toggleSystemNotify: toggle('enableSystemNotify'),
  toggleSceneNotify: toggle('enableSceneNotify'),
  toggleAINotify: toggle('enableAINotify'),

  setNoDisturbConfig({ enable, startSec, endSec }, context) {
    Object.assign(configOf(context), {
      enableNoDisturb: flag(enable),
      noDisturbStartSec: Number(startSec) || 0,
      noDisturbEndSec: Number(endSec) || 0,
    });
  },

  getSystemNotifyMsgPageDTO: ({ pageNo, pageSize }, { account }) => pageOf(account.notices ?? [], pageNo, pageSize),
  getSystemNotifyWaitViewCount: (_, { account }) => account.notices?.filter(({ seen }) => !seen).length ?? 0,

  clearSystemNotifyMsg(_, { account }) {
    account.notices = [];
  },

  setAllSystemNotifyMsgView(_, { account }) {
    for (const notice of account.notices ?? []) notice.seen = true;
  },
};
