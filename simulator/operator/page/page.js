import { ask, h } from './kit.js';
import { sectionFiles } from './sections.js';

/**
 * A section is `{ title, wide?, reads?, controls?(facts), pick({ state, log, facts }), draw(picked) }`.
 * `reads: ['channel']` polls `GET /operator/channel` too, and gives the response to `pick` under that name.
 * The controls are created once, so that typing is never disturbed; the rest is rendered again when what it picks has changed.
 */
const sections = (await Promise.all(sectionFiles.map((file) => import(file)))).flatMap(Object.values);
const polled = [...new Set(['state', 'log', ...sections.flatMap(({ reads = [] }) => reads)])];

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

// Whoever has pressed a button learns why nothing came of it.
addEventListener('unhandledrejection', ({ reason }) => alert(reason.message));

const facts = await ask('facts');
const updates = sections.map((section) => mount(section, facts));

for (;;) {
  if (!document.hidden) {
    const responses = await Promise.all(polled.map(async (name) => [name, await ask(name)])).catch(() => undefined);
    showRunning(Boolean(responses));
    if (responses) for (const update of updates) update({ ...Object.fromEntries(responses), facts });
  }
  await new Promise((resolve) => setTimeout(resolve, POLL_MS));
}
