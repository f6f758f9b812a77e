import { ask, field, h, list, row } from './kit.js';

/** The home that the section shows. */
const homeChoice = h('select', { name: 'homeId' });

const filled = (form) => Object.fromEntries([...new FormData(form)].filter(([, value]) => value));

function sending(path, ...children) {
  const form = h('form', {}, children);
  form.onsubmit = async (event) => {
    event.preventDefault();
    await ask(path, filled(form));
  };
  return form;
}

function valueChip(deviceId, funNo, value, act) {
  const isFlag = value === 'true' || value === 'false';
  const onclick = () => {
    const funVal = isFlag ? String(value !== 'true') : prompt(funNo, value);
    if (funVal !== null) void ask('value', { deviceId, funNo, funVal, act });
  };
  return h(
    'button',
    { className: `chip ${value === 'true' ? 'good' : ''}`, title: 'Change', ariaPressed: isFlag ? value : null, onclick },
    `${funNo} ${isFlag ? '' : value}`,
  );
}

function deviceRow({ deviceId, name, where, online, values, writable }) {
  // What can be written is done as by a hand on the device; a reading just changes.
  const chips = Object.entries(values).map(([funNo, value]) => valueChip(deviceId, funNo, value, writable.includes(funNo)));
  const presence = h(
    'button',
    { className: online ? '' : 'bad', onclick: () => ask('online', { deviceId, online: !online }) },
    online ? 'Online' : 'Offline',
  );
  return row(name, where, h('div', { className: 'chips' }, chips), presence);
}

export const devices = {
  title: 'Devices',
  wide: true,
  controls: ({ kinds }) =>
    sending(
      'device',
      field('Home', homeChoice),
      field(
        'Kind',
        h(
          'select',
          { name: 'kind' },
          kinds.map((value) => h('option', { value }, value)),
        ),
      ),
      field('Name', h('input', { name: 'name', placeholder: 'as its kind' })),
      h('button', { className: 'primary' }, 'Add device'),
    ),
  pick({ state: { homes } }) {
    if ([...homeChoice.options].map(({ text }) => text).join() !== homes.map(({ homeName }) => homeName).join())
      homeChoice.replaceChildren(
        ...homes.map(({ homeId, homeName }) => h('option', { value: homeId, selected: homeId === homeChoice.value }, homeName)),
      );
    const { floors = [], devices: all = [] } = homes.find(({ homeId }) => homeId === homeChoice.value) ?? {};
    const rooms = floors.flatMap((floor) => floor.rooms);
    return all.map(({ deviceId, name, pageType, roomId, online, values, writable }) => {
      const where = `${rooms.find(({ structId }) => structId === roomId)?.structName ?? 'No room'} · ${pageType}`;
      return { deviceId, name, where, online, values, writable };
    });
  },
  draw: (all) => list(all.map(deviceRow), 'This home has no devices.'),
};

export const echo = {
  title: 'How devices answer',
  controls: () =>
    sending(
      'echo',
      field('Delay, ms', h('input', { name: 'delayMs', type: 'number', min: 0 })),
      field('Speed of time', h('input', { name: 'speed', type: 'number', min: 0.01, step: 'any' })),
      field('Next value', h('input', { name: 'value', placeholder: 'as sent' })),
      field('Refuse the next with', h('input', { name: 'errorMsg', placeholder: 'a message' })),
      h('button', { className: 'primary' }, 'Set'),
    ),
  pick: ({ state }) => state.echo,
  draw: ({ delayMs, speed, next }) =>
    list([
      row(`After ${delayMs} ms`, speed === 1 ? 'Time runs as in life' : `Time runs ${speed} times as fast`),
      ...next.map(({ value, errorMsg }) => row(errorMsg ? `Refuses: ${errorMsg}` : `Takes ${value}`, 'One write')),
    ]),
};
