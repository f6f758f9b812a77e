import { inMinutes, newSecret, now, type Account, type Provider, type Ticket, type World } from '../world';
import { refuse } from './refuse';

export function giveTicket(world: World, use: Ticket['use'], provider: Provider, user: string) {
  const ticket = newSecret();
  world.tickets.push({ ticket, use, provider, user, expires: inMinutes(world, 30) });
  return ticket;
}

/** The WeChat or Apple user that a ticket stands for. The ticket is spent. */
export function takeTicket(world: World, use: Ticket['use'], provider: Provider, ticket: string) {
  const found = world.tickets.find((each) => each.ticket === ticket && each.use === use && each.provider === provider);
  world.tickets = world.tickets.filter((each) => each !== found);
  if (!found || found.expires < now(world)) refuse('The authorisation has expired. Please try again.', '授权已失效，请重试');
  return found.user;
}

export function providerOf(bindType: string): Provider {
  if (bindType === '1') return 'wechat';
  if (bindType === '2') return 'apple';
  refuse('This kind of account cannot be bound.', '不支持绑定该类型的账号');
}

export function bind(world: World, account: Account, provider: Provider, user: string) {
  if (world.accounts.some((other) => other !== account && other.bound[provider] === user))
    refuse('It is already bound to another account.', '已绑定其他账号');
  account.bound[provider] = user;
}
