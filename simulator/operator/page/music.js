import { ask, field, h, list } from './kit.js';

const deviceChoice = h('select', { name: 'deviceId' });

const choice = (name, options) =>
  h(
    'select',
    { name },
    options.map(([value, text]) => h('option', { value }, text)),
  );

export const music = {
  title: 'Music hosts',
  controls() {
    const form = h(
      'form',
      {},
      field('Host', deviceChoice),
      field(
        'Long answers',
        choice('answers', [
          ['fine', 'Come in time'],
          ['early', 'Come before the reply'],
          ['error', 'Are "ERROR"'],
          ['never', 'Never come'],
        ]),
      ),
      field(
        'Sonos queue entries',
        choice('refusesQueue', [
          ['false', 'Are taken'],
          ['true', 'Are refused'],
        ]),
      ),
      field(
        'Local songs',
        choice(
          'localSongs',
          ['45', '40', '1000', '0'].map((count) => [count, count]),
        ),
      ),
      h('button', { className: 'primary' }, 'Set host'),
    );
    form.onsubmit = async (event) => {
      event.preventDefault();
      await ask('music', Object.fromEntries(new FormData(form)));
    };
    const account = (text, signedIn) => {
      const button = h('button', { type: 'button' }, text);
      button.onclick = () => ask('musicAccount', { deviceId: deviceChoice.value, signedIn });
      return button;
    };
    form.append(account('Confirm its sign-in code', true), account('Sign its account out', false));
    return form;
  },
  pick: ({ state: { homes } }) =>
    homes.flatMap(({ homeName, devices }) =>
      devices.filter(({ categoryId }) => categoryId === '5').map(({ deviceId, name }) => [deviceId, `${name} · ${homeName}`]),
    ),
  draw(hosts) {
    deviceChoice.replaceChildren(...hosts.map(([value, text]) => h('option', { value, selected: value === deviceChoice.value }, text)));
    return list([], `${hosts.length} hosts play from one catalogue.`);
  },
};
