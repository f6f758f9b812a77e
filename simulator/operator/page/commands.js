import { ask, field, h, list, row } from './kit.js';

const deviceChoice = h('select', { name: 'deviceId' });

const manners = { fine: 'Confirms', slow: 'Confirms after 4 s', refuses: 'Refuses', silent: 'Stays silent' };

export const commands = {
  title: 'How devices take settings',
  controls() {
    const answers = Object.entries(manners).map(([value, text]) => h('option', { value }, text));
    const form = h(
      'form',
      {},
      field('Device', deviceChoice),
      field('Answer', h('select', { name: 'manner' }, answers)),
      field('Never takes', h('input', { name: 'refusedKey', placeholder: 'a property key' })),
      h('button', { className: 'primary' }, 'Set answer'),
    );
    form.onsubmit = async (event) => {
      event.preventDefault();
      await ask('commands', Object.fromEntries(new FormData(form)));
    };
    return form;
  },
  pick({ state: { homes } }) {
    const all = homes.flatMap(({ homeName, devices }) => devices.map((device) => ({ ...device, label: `${device.name} · ${homeName}` })));
    if ([...deviceChoice.options].map(({ value }) => value).join() !== all.map(({ deviceId }) => deviceId).join())
      deviceChoice.replaceChildren(
        ...all.map(({ deviceId, label }) => h('option', { value: deviceId, selected: deviceId === deviceChoice.value }, label)),
      );
    return all.flatMap(({ label, commands: own }) => (own ? [{ label, ...own }] : []));
  },
  draw: (all) =>
    list(
      all.map(({ label, manner = 'fine', refusedKey }) => row(label, refusedKey && `Never takes ${refusedKey}`, manners[manner])),
      'Every device confirms at once.',
    ),
};
