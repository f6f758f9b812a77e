import { ask, field, h, list, row } from './kit.js';

const names = { cloud: 'Push channel', local: 'Local host' };

/** The events that no device or scene sends by itself, each with a payload to begin from. */
const examples = {
  systemNotice: { title: 'Maintenance', content: 'The service rests tonight.' },
  app_control_cb: { code: '1', errorMsg: 'The device did not answer.' },
  home_auth_modify: { authModifyType: 1 },
  upload_log: { millSecs: 60000 },
  device_recomm_notify: {},
  wifi_device_search_result: {},
  open_panel_json_notify: {},
  http_local_cb: '1',
  refresh_weather: '',
  refresh_banners: '',
  check_update: '',
  ai_tip_notify: '',
  reReg: '',
  change_remote_addr: '',
};

// The app beside this page keeps its settings in the same browser.
const localControlKey = () => `settings.hostControlStatus_${localStorage.getItem('settings.homeId')}`;

function switchLocalControl(on) {
  localStorage.setItem(localControlKey(), on ? '1' : '0');
  document.querySelector('iframe').contentWindow.location.reload();
}

const toggle = (name, label, onclick) => h('button', { ariaLabel: `${label}: ${name}`, onclick }, label);

function channelRow(name, { up, phones }) {
  const detail = up ? `${phones.length} registered` : 'Stopped';
  const button = toggle(names[name], up ? 'Stop' : 'Start', () => ask('channel', { [name]: !up }));
  return row(h('span', { className: up ? '' : 'bad' }, names[name]), detail, button);
}

function localControlRow(on) {
  const button = toggle('local control', on ? 'Switch off' : 'Switch on', () => switchLocalControl(!on));
  return row('Local control in the app', on ? 'On for the home that it shows' : 'Off: controls go to the cloud', button);
}

export const channels = {
  title: 'Live channels',
  controls() {
    const event = h('input', { name: 'event', required: true, placeholder: 'systemNotice' });
    const payload = h('input', { name: 'payload' });
    event.setAttribute('list', 'events');
    event.oninput = () => {
      const example = examples[event.value];
      if (example !== undefined) payload.value = typeof example === 'string' ? example : JSON.stringify(example);
    };
    const known = Object.keys(examples).map((value) => h('option', { value }));
    const form = h(
      'form',
      {},
      h('div', { className: 'full' }, field('Event', event)),
      h('div', { className: 'full' }, field('Payload', payload)),
      h('button', { className: 'primary' }, 'Push to all'),
      h('datalist', { id: 'events' }, known),
    );
    form.onsubmit = async (submit) => {
      submit.preventDefault();
      await ask('push', { event: event.value, payload: payload.value });
    };
    return form;
  },
  reads: ['channel'],
  pick: ({ channel }) => ({ ...channel, localControl: localStorage.getItem(localControlKey()) === '1' }),
  draw: ({ cloud, local, localControl }) => list([channelRow('cloud', cloud), channelRow('local', local), localControlRow(localControl)]),
};
