import { copyable, list, row } from './kit.js';

const purposes = { signIn: 'To register or sign in', reset: 'To reset the password' };

export const codes = {
  title: 'Codes',
  pick: ({ state }) => state.codes.filter(({ expires }) => expires > Date.now() + state.clockOffset).toReversed(),
  draw: (sent) =>
    list(
      sent.map(({ to, code, purpose }) => row(to, purposes[purpose], copyable(code))),
      'A code that the app asks for shows here, in place of a text message.',
    ),
};
