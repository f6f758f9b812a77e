import { accounts } from './accounts.js';
import { channels } from './channels.js';
import { codes } from './codes.js';
import { devices, echo } from './devices.js';
import { faults } from './faults.js';
import { ask, h } from './kit.js';
import { log } from './log.js';
import { unanswered } from './unanswered.js';
import { weather } from './weather.js';

/**
 * A section is `{ title, wide?, controls?(facts), pick({ state, log, channel, facts }), draw(picked) }`.
 * Its controls are made once, so that typing is never disturbed; the rest is drawn anew when what it picks has changed.
 */
const sections = [accounts, codes, devices, echo, weather, channels, faults, unanswered, log];

const POLL_MS = 700;

function mount(section, facts) {
  const body = h('div', { className: 'body' });
  const className = section.wide ? 'wide' : '';
  const card = h('section', { className, ariaLabel: section.title }, h('h2', {}, section.title), section.controls?.(facts), body);
  document.querySelector('main').append(card);
  let shown;
  return (now) => {
    const picked = section.pick(now);
    if (JSON.stringify(picked) === shown) return;
    shown = JSON.stringify(picked);
    body.replaceChildren(section.draw(picked));
  };
}

function showRunning(running) {
  const status = document.getElementById('status');
  const className = running ? 'good' : 'bad';
  if (status.className !== className) Object.assign(status, { className, textContent: running ? 'Running' : 'Not reachable' });
}

const facts = await ask('facts');
const updates = sections.map((section) => mount(section, facts));

for (;;) {
  if (!document.hidden) {
    const [state, entries, channel] = await Promise.all([ask('state'), ask('log'), ask('channel')]).catch(() => []);
    showRunning(Boolean(state));
    if (state) for (const update of updates) update({ state, log: entries, channel, facts });
  }
  await new Promise((resolve) => setTimeout(resolve, POLL_MS));
}
