import { ask, h, list, row } from './kit.js';

const set = (quirks) => ask('quirks', { quirks: quirks.join() });

export const quirks = {
  title: 'Quirks',
  controls: () =>
    h('p', {}, h('button', { onclick: () => set(['all']) }, 'Switch all on'), h('button', { onclick: () => set([]) }, 'Switch all off')),
  pick: ({ state, facts }) => ({ own: state.quirks, all: facts.quirks }),
  draw: ({ own, all }) =>
    list(
      Object.entries(all).map(([name, text]) => {
        const has = own.includes(name);
        const others = own.filter((each) => each !== name);
        const onclick = () => set(has ? others : [...own, name]);
        return row(text, name, h('button', { ariaLabel: `${name}: ${has ? 'switch off' : 'switch on'}`, onclick }, has ? 'On' : 'Off'));
      }),
    ),
};
