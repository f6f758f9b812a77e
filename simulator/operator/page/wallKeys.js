import { ask, h, list, row } from './kit.js';

const ways = { rotate: 'Turn', rotate_status: 'Follow', pressrotate: 'Press and turn' };

const button = (label, body) => h('button', { onclick: () => ask('wallKey', body) }, label);

function rowsOf({ deviceId, name, pageType, homeName }) {
  const keys = Array.from({ length: Math.min(Number(/\d+/.exec(pageType)?.[0] ?? 1), 8) }, (_, index) => index + 1);
  const presses = row(name, homeName, ...keys.map((key) => button(String(key), { deviceId, key })));
  if (!/^panel_(knob|rotate)/.test(pageType)) return [presses];
  const turning = (key, turn) => [-10, 10].map((by) => button(by < 0 ? '−' : '+', { deviceId, key, turn, by }));
  const turnsOf = (key) =>
    Object.entries(ways).map(([turn, label]) => row(label, keys.length > 1 ? `${name}, key ${key}` : name, ...turning(key, turn)));
  return [presses, ...keys.flatMap(turnsOf)];
}

export const wallKeys = {
  title: 'Wall panels',
  pick: ({ state }) =>
    state.homes.flatMap(({ homeName, devices }) =>
      devices
        .filter(({ pageType, parentId }) => pageType.startsWith('panel_') && !parentId)
        .slice(0, 30)
        .map(({ deviceId, name, pageType }) => ({ deviceId, name, pageType, homeName })),
    ),
  draw: (panels) => list(panels.flatMap(rowsOf), 'No home has a wall panel.'),
};
