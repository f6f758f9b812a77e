import { h, list, row } from './kit.js';

export const unanswered = {
  title: 'Unanswered paths',
  pick: ({ state }) => Object.entries(state.unanswered),
  draw: (paths) =>
    list(
      paths.map(([path, count]) => row(h('code', {}, path), '', `${count}×`)),
      'What the app asks and the simulated home has no answer for shows here.',
    ),
};
