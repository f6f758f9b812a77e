import { ask, h, list, row } from './kit.js';

const kinds = [
  ['webLogin', 'Web login', 'Opens with the token'],
  ['foreignPage', 'Foreign page', 'Opens without it'],
  ['invitation', 'Invitation', 'To Garden Studio, for five minutes'],
  ['panelPreview', 'Panel preview', "Starts a partner's panel"],
  ['plainText', 'Plain text', 'Is only shown'],
];

const show = async (kind) => ask('phone', await ask('scanCode', { kind }));

export const scanCodes = {
  title: 'QR codes for Mine > Scan',
  controls: () =>
    list(kinds.map(([kind, name, effect]) => row(name, effect, h('button', { onclick: () => show(kind) }, 'Show to the camera')))),
  pick: () => null,
  draw: () => '',
};
