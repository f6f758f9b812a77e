import { copyable, list, row } from './kit.js';

export const accounts = {
  title: 'Accounts',
  pick: ({ state, facts }) =>
    state.accounts.map(({ memberId, nickName, tel, email }) => ({
      title: state.sessions.some((session) => session.memberId === memberId) ? `${nickName} · signed in` : nickName,
      login: tel ?? email,
      password: facts.demoAccounts.find((demo) => demo.memberId === memberId)?.password,
      homes: state.homes.filter(({ members }) => members.some((member) => member.memberId === memberId)).map((home) => home.homeName),
    })),
  draw: (people) =>
    list(
      people.map(({ title, login, password, homes }) =>
        row(title, homes.join(', ') || 'No home yet', copyable(login), password && copyable(password)),
      ),
      'Nobody has an account.',
    ),
};
