import { h, list, row } from './kit.js';

export const unanswered = {
  title: 'Answered without state',
  pick: ({ state }) => Object.entries(state.unanswered),
  draw: (paths) =>
    list(
      paths.map(([path, count]) => row(h('code', {}, path), '', `${count}×`)),
      'What the app asks and the simulated home only has an example for shows here.',
    ),
};
