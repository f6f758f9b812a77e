import { randomInt } from 'node:crypto';
import { inMinutes, now, type Code, type World } from '../world';
import type { Context } from './context';
import { refuse } from './refuse';

const MAX_WRONG_TRIES = 5;

/** In place of a text message or an e-mail, the server prints the code. It replaces the one sent before. */
export function sendCode({ world, print }: Context, to: string, purpose: Code['purpose']) {
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  world.codes = [...world.codes.filter((each) => each.to !== to), { to, code, purpose, expires: inMinutes(world, 10), wrongTries: 0 }];
  print(`Code for ${to}: ${code}`);
}

/** Refuses unless this is the code that was sent. It stays good until it is spent. */
export function checkCode(world: World, to: string, code: string, purpose: Code['purpose']) {
  const sent = world.codes.find((each) => each.to === to && each.purpose === purpose);
  if (!sent || sent.expires < now(world)) refuse('This code is no longer valid. Please ask for a new one.', '验证码已失效，请重新获取');
  if (sent.code === code) return;
  if (++sent.wrongTries >= MAX_WRONG_TRIES) spendCode(world, to);
  refuse('The code is not correct.', '验证码错误');
}

export function spendCode(world: World, to: string) {
  world.codes = world.codes.filter((each) => each.to !== to);
}
