import { expect, test } from 'vitest';
import { demoAccounts } from '../accounts';
import { testHome } from '../testing';

const [mara, jonas] = demoAccounts;

async function start() {
  const home = await testHome();
  return {
    ...home,
    codeFor: async (fields: Record<string, string>, type = '3') => {
      const { obj } = await home.anybody('sendVerifyCode', { ...fields, type });
      return { code: home.world.codes.at(-1)?.code ?? '', accountTag: obj?.accountTag };
    },
    outside: async (who: string, question: object) =>
      (await (await home.post(`/outside/${who}/authorize`, question)).json()) as { code: string; user: string; identityToken: string },
  };
}

test('a password signs in until the sign-out; a wrong one is refused in the language of the caller', async () => {
  const { caller, signIn } = await start();
  const wrong = { loginName: mara.phone, password: 'nope', loginType: 1 };
  expect(await caller({ language: 'de' })('loginIn', wrong)).toEqual({ code: '400', msg: 'Wrong account or password.' });
  expect((await caller({ language: 'zh-TW' })('loginIn', wrong)).msg).toBe('账号或密码错误');
  const ask = await signIn();
  expect((await ask('getMemberInfo')).obj).toMatchObject({ memberId: mara.memberId, tel: mara.phone });
  await ask('loginOut');
  expect((await ask('getMemberInfo')).code).toBe('401');
});

test('a code registers once, and no secret gets into the log', async () => {
  const { anybody, codeFor, tokenOf, read } = await start();
  const { code, accountTag } = await codeFor({ email: 'Ada@example.org' });
  const fields = { email: 'ada@example.org', code, password: 'lovelace' };
  expect(accountTag).toBe(0);
  expect((await anybody('verifyCode', { ...fields, type: '1' })).code).toBe('200');
  expect((await anybody('loginByCode', { ...fields, password: '' })).code).toBe('400');
  expect((await anybody('loginByCode', fields)).obj?.token).toBeTruthy();
  expect((await anybody('loginByCode', fields)).code).toBe('400');
  const token = await tokenOf({ phone: fields.email, password: 'lovelace' });
  expect(token).not.toBe('');
  const shown = (await read('/operator/log')) + (await read('/operator/state'));
  expect(shown).toContain('/login/loginByCode');
  for (const secret of [`"${code}"`, 'lovelace', token]) expect(shown).not.toContain(secret);
});

test('a reset needs a code of its own, and ends the old password and its sessions', async () => {
  const { anybody, codeFor, signIn, tokenOf } = await start();
  const before = await signIn();
  const reset = async (type: string) =>
    anybody('modifyPasswordByCode', { tel: mara.phone, password: 'brand-new', code: (await codeFor({ tel: mara.phone }, type)).code });
  expect((await anybody('sendVerifyCode', { tel: '13999999999', type: '2' })).code).toBe('400');
  expect((await reset('3')).code).toBe('400');
  expect((await reset('2')).code).toBe('200');
  expect((await before('getMemberInfo')).code).toBe('401');
  expect(await tokenOf(mara)).toBe('');
  expect(await tokenOf({ ...mara, password: 'brand-new' })).not.toBe('');
});

test('a code can be neither guessed at length nor used late', async () => {
  const { anybody, codeFor, world } = await start();
  const prove = async (code: string) => (await anybody('verifyCode', { tel: mara.phone, code, type: '1' })).code;
  const guessed = await codeFor({ tel: mara.phone });
  for (let tries = 0; tries < 5; tries++) expect(await prove('wrong!')).toBe('400');
  expect(await prove(guessed.code)).toBe('400');
  const late = await codeFor({ tel: mara.phone });
  world.codes[0]!.expires = Date.now() - 1;
  expect(await prove(late.code)).toBe('400');
});

test('WeChat is bound at the first sign-in, signs in from then on, and serves one account', async () => {
  const { anybody, codeFor, outside, signIn } = await start();
  const wechat = async () => ({ code: (await outside('wechat', { state: 's' })).code });
  const first = await wechat();
  const bindKey = (await anybody('loginInByWxCode', first)).obj?.bindId ?? '';
  expect((await anybody('loginInByWxCode', first)).code).toBe('400');
  const { code, accountTag } = await codeFor({ tel: mara.phone });
  expect(accountTag).toBe(1);
  await anybody('loginByCode', { tel: mara.phone, code, bindKey, bindType: '1' });
  expect((await anybody('loginInByWxCode', await wechat())).obj?.token).toBeTruthy();

  const other = await signIn(jonas);
  expect((await other('wxBind', await wechat())).code).toBe('400');
  await (
    await signIn()
  )('wxUnBind');
  await other('wxBind', await wechat());
  expect((await other('getMemberInfo')).obj?.wxBind).toBe(true);
});

test('an Apple sign-in needs a token that Apple signed for that user and nonce', async () => {
  const { anybody, outside } = await start();
  const forger = await start();
  const { user, identityToken } = await outside('apple', { nonce: 'n' });
  const forged = (await forger.outside('apple', { nonce: 'n' })).identityToken;
  const good = { appleId: user, identityToken, nonce: 'n' };
  for (const change of [{ identityToken: '' }, { identityToken: forged }, { nonce: 'other' }, { appleId: 'somebody' }])
    expect((await anybody('loginInByAppleId', { ...good, ...change })).code).toBe('400');
  expect((await anybody('loginInByAppleId', good)).obj?.bindId).toBeTruthy();
  expect((await anybody('loginInByAppleId', good)).code).toBe('400');
});
