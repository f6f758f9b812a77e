import { ask, field, h, list, row } from './kit.js';

const kinds = {
  refuse: 'Refuse',
  unauthorized: 'Answer 401',
  drop: 'Drop the line',
  lose: 'Lose the answer',
  delay: 'Delay',
  alter: 'Alter the answer',
};

export const faults = {
  title: 'Faults',
  controls({ paths }) {
    const path = h('input', { name: 'path', required: true, pattern: '/.+', placeholder: '/member/getMemberCenter' });
    path.setAttribute('list', 'paths');
    const options = Object.entries(kinds).map(([value, label]) => h('option', { value }, label));
    const known = paths.map((value) => h('option', { value }));
    const form = h(
      'form',
      {},
      h('div', { className: 'full' }, field('Path', path), h('datalist', { id: 'paths' }, known)),
      field('Kind', h('select', { name: 'kind' }, options)),
      field('Wait, ms', h('input', { name: 'ms', type: 'number', min: 0, placeholder: 'auto' })),
      field('Times', h('input', { name: 'times', type: 'number', min: 1, value: 1 })),
      h('div', { className: 'full' }, field('Alter, JSON', h('input', { name: 'set', placeholder: '{ "obj.weather": null }' }))),
      h('button', { className: 'primary' }, 'Add fault'),
      h('button', { type: 'button', onclick: () => ask('fault', {}) }, 'End all'),
    );
    form.onsubmit = async (event) => {
      event.preventDefault();
      await ask('fault', Object.fromEntries([...new FormData(form)].filter(([, value]) => value)));
    };
    return form;
  },
  pick: ({ state }) => state.faults,
  draw: (waiting) =>
    list(
      waiting.map(({ path, kind, ms, times }) => row(h('code', {}, path), `${kinds[kind]}${ms ? `, ${ms} ms` : ''}`, `${times} left`)),
      'No fault is waiting.',
    ),
};
