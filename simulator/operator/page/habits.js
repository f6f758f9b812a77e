import { ask, h, list, row } from './kit.js';

const set = (habits) => ask('habits', { habits: habits.join() });

export const habits = {
  title: 'Habits',
  controls: () =>
    h('p', {}, h('button', { onclick: () => set(['all']) }, 'Take on all'), h('button', { onclick: () => set([]) }, 'Drop all')),
  pick: ({ state, facts }) => ({ own: state.habits, all: facts.habits }),
  draw: ({ own, all }) =>
    list(
      Object.entries(all).map(([name, manner]) => {
        const has = own.includes(name);
        const others = own.filter((each) => each !== name);
        const onclick = () => set(has ? others : [...own, name]);
        return row(manner, name, h('button', { ariaLabel: `${name}: ${has ? 'drop' : 'take on'}`, onclick }, has ? 'On' : 'Off'));
      }),
    ),
};
