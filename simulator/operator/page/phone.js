import { ask, field, h, list, row } from './kit.js';

const SHOWN = 50;

const { settings, actions } = await ask('phone/controls');

const problem = h('p', { className: 'bad', role: 'alert' });

async function send(path, body) {
  problem.textContent = '';
  await ask(path, body).catch((error) => (problem.textContent = error.message));
}

function settingControl(name, { label, options }) {
  const choices = options?.map((option) => h('option', { value: option.value }, option.label));
  const control = choices ? h('select', {}, choices) : h('input', {});
  control.ariaLabel = label;
  control.onchange = () => send('phone', { [name]: options ? options[control.selectedIndex].value : control.value });
  return control;
}

function actionForm([name, { label, fields = [] }]) {
  const inputs = fields.map((each) => field(each[0].toUpperCase() + each.slice(1), h('input', { name: each })));
  const form = h('form', {}, inputs, h('button', {}, label));
  form.onsubmit = async (event) => {
    event.preventDefault();
    await send(`phone/${name}`, Object.fromEntries(new FormData(form)));
  };
  return form;
}

const controls = new Map(settings.map(([name, setting]) => [name, settingControl(name, setting)]));

let shown = {};

/** Only what has changed is written, so that typing is not disturbed. */
function showState(state) {
  for (const [name, control] of controls) if (state[name] !== shown[name]) control.value = String(state[name]);
  shown = state;
  document.querySelector('.phone iframe').inert = !state.foreground;
}

function callRow({ at, bridge, operation, args }) {
  const detail = Object.entries(args).map(([name, value]) => `${name}=${typeof value === 'string' ? value : JSON.stringify(value)}`);
  return row(h('code', {}, `${bridge}.${operation}`), detail.join('  '), h('small', {}, new Date(at).toLocaleTimeString('en-GB')));
}

export const phone = {
  title: 'Phone',
  wide: true,
  reads: ['phone'],
  controls() {
    const fields = settings.map(([name, { label }]) => field(label, controls.get(name)));
    return h('div', {}, h('form', {}, fields), actions.map(actionForm), problem);
  },
  pick: (now) => ({ state: now.phone.state, calls: now.phone.calls.slice(-SHOWN).toReversed() }),
  draw({ state, calls }) {
    showState(state);
    return list(calls.map(callRow), 'The app has called no bridge yet.');
  },
};
