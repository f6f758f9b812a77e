import { ask, h, list, row } from './kit.js';

const kinds = { temp: 'Temperature', sensor: 'Sensor', rain: 'Rain' };

const buttonsFor = (deviceId) =>
  Object.entries(kinds).map(([kind, label]) => h('button', { onclick: () => ask('recommend', { deviceId, kind }) }, label));

export const recommendations = {
  title: 'AI recommendations',
  pick: ({ state }) =>
    state.homes.flatMap(({ homeName, devices }) =>
      devices.filter(({ pageType }) => pageType === 'defaultaircon').map(({ deviceId, name }) => ({ deviceId, name, homeName })),
    ),
  draw: (units) =>
    list(
      units.slice(0, 12).map(({ deviceId, name, homeName }) => row(name, homeName, ...buttonsFor(deviceId))),
      'No home has an air conditioner.',
    ),
};
