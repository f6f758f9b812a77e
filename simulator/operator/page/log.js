import { h, list } from './kit.js';

const SHOWN = 200;
const tones = { ok: 'good', unanswered: '', waiting: '' };

function line({ id: _id, at, kind, path, outcome = kind === 'request' ? 'waiting' : undefined, msg, ...content }) {
  const details = Object.entries(content.fields ?? content).map(
    ([name, value]) => `${name}=${typeof value === 'string' ? value : JSON.stringify(value)}`,
  );
  const detail = [msg, ...details].filter(Boolean).join('  ');
  return h(
    'li',
    { className: 'line' },
    h('small', {}, new Date(at).toLocaleTimeString('en-GB')),
    h('code', {}, path ?? kind),
    h('small', { className: 'detail', title: detail }, detail),
    outcome && h('small', { className: tones[outcome] ?? 'bad' }, outcome),
  );
}

export const log = {
  title: 'Log',
  wide: true,
  pick: (now) => now.log.slice(-SHOWN).toReversed(),
  draw: (entries) => list(entries.map(line), 'Nothing has arrived yet.'),
};
