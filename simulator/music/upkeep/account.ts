// The account at the music service that a host plays from.
import type { FunValues } from '#/service/records';
import type { State } from '../../device/behaviour';
import { stateOf } from '../../state';
import { pictureAt } from '../../outside/media';

const json = JSON.stringify;
const picture = pictureAt('person');
const user = { name: 'Mira', until: '2027-03-31 23:59:59' };

export const backAccount = { pic: picture, userName: user.name, vipType: 1, vipEndTime: user.until };

const yodarAccount = (userLogin: 0 | 1) =>
  json(userLogin ? { userLogin, headPic: picture, user: user.name, isVip: true, yodarVipExpires: user.until } : { userLogin });

type Account = { signedIn: FunValues; signedOut: FunValues };

const smatek: Account = {
  signedIn: { isLogin: 'true', userInfo: json({ headPic: picture, nickName: user.name }) },
  signedOut: { isLogin: 'false', userInfo: '{}' },
};

/** By page type, what a host reports of its account. */
export const accounts: Partial<Record<string, Account>> = {
  backaudio_new: { signedIn: { qqmusic_status: 'true' }, signedOut: { qqmusic_status: 'false' } },
  defaultmusic2: {
    signedIn: { qqmusic_vip: yodarAccount(1), qqmusic_status: '1' },
    signedOut: { qqmusic_vip: yodarAccount(0), qqmusic_status: '0' },
  },
  pad_86: smatek,
  zxf_music: smatek,
};

/** The code that the host shows for signing in, and whether it has been scanned and confirmed. */
export const codeOf = stateOf((_device: State) => ({ number: 0, isConfirmed: false }));

/** The next code. Earlier ones can't be confirmed any more. */
export function newCode(device: State) {
  const code = codeOf(device);
  Object.assign(code, { number: code.number + 1, isConfirmed: false });
  return `https://music.example/sign-in/${code.number}`;
}
