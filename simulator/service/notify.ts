import type { NotifyConfig, SystemNotice } from '#/service/notify';
import { DAY } from '../cloud/calendar';
import type { Context } from '../cloud/context';
import { flag, type Handlers } from '../cloud/handler';
import { pageOf } from '../cloud/things';
import { stateOf } from '../state';
import { now, type Account, type Home } from '../world';

const news: Omit<SystemNotice, 'logTime'>[] = [
  { title: 'Your week at home', content: 'See which scenes ran.', clickType: 1, clickUrl: 'zqv://scene/trigger' },
  { title: 'Firmware updated', content: 'The gateway installed its new firmware overnight, and every device has reconnected since.' },
  { title: 'Battery low', content: 'The front door lock is at 15 %.' },
  { title: 'New sign-in', content: 'Your account was used on another phone.' },
  { title: 'Filter due', content: 'The fresh-air filter has 10 days left.' },
  { title: 'Back online', content: 'The gateway is connected again.' },
];

/** Newest first, from yesterday on: 24 notices a week apart, and the welcome. Only the newest is unread. */
export const noticesOf = stateOf(({ nickName }: Account): (SystemNotice & { seen: boolean })[] =>
  [...news, ...news, ...news, ...news, { title: `Welcome, ${nickName}`, content: 'Your home is ready.' }].map((notice, weeks) => ({
    ...notice,
    logTime: `${new Date(Date.now() - (1 + 7 * weeks) * DAY).toISOString().slice(0, 10)} 09:30`,
    seen: weeks > 0,
  })),
);

/** Tells a guest of a new share. The notice leads to the shares that they have received. */
export function notifyOfShare({ account, say, world }: Context, guest: Account, home: Home) {
  noticesOf(guest).unshift({
    title: say('A home was shared with you', '有人与您分享了家庭'),
    content: say(`${account.nickName} shares "${home.homeName}" with you.`, `${account.nickName}与您分享了“${home.homeName}”。`),
    clickType: 1,
    clickUrl: 'zqv://authlist?from=notify',
    logTime: new Date(now(world)).toISOString().slice(0, 16).replace('T', ' '),
    seen: false,
  });
}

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

  getSystemNotifyMsgPageDTO({ pageNo, pageSize }, { account }) {
    const page = pageOf(noticesOf(account), pageNo, pageSize);
    for (const notice of page.list) notice.seen = true;
    return page;
  },

  getSystemNotifyWaitViewCount: (_, { account }) => noticesOf(account).filter(({ seen }) => !seen).length,

  clearSystemNotifyMsg(_, { account }) {
    noticesOf(account).length = 0;
  },

  setAllSystemNotifyMsgView(_, { account }) {
    for (const notice of noticesOf(account)) notice.seen = true;
  },
};
