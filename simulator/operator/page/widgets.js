import { ask, h } from './kit.js';

const SECOND_WINDOW = '/phone/DeviceConfigActivity';

const titles = { device: 'Device widget', scene: 'Scene widget', group: 'Group widget' };

const frame = document.querySelector('.phone iframe');

function configure({ appWidgetId, kind }) {
  frame.src = `${SECOND_WINDOW}?${new URLSearchParams({ pageName: 'widgetConfigure', appWidgetId, widgetType: kind })}`;
}

async function follow(link) {
  // The second window follows no link, so the main one is started with it.
  if (frame.contentWindow.location.pathname === SECOND_WINDOW) frame.src = `/phone/Main?${new URLSearchParams({ pageUrl: link })}`;
  else await ask('phone/link', { link });
}

function drawWidget(widget) {
  const title = titles[widget.kind];
  const cards = widget.cards.map(({ name, desc, link }) => h('button', { onclick: () => follow(link) }, name, h('small', {}, desc)));
  const setUp = h('button', { onclick: () => configure(widget) }, cards.length ? 'Change' : 'Set up');
  return h(
    'div',
    { role: 'group', ariaLabel: title },
    h('small', {}, title),
    h('div', { className: 'widget-cards' }, cards.length ? cards : setUp),
    cards.length ? setUp : '',
  );
}

export const widgets = {
  title: 'Home screen',
  wide: true,
  reads: ['widgets'],
  pick: (now) => now.widgets,
  draw: (all) =>
    all.length ? h('div', { className: 'widgets' }, all.map(drawWidget)) : h('p', { className: 'empty' }, 'Only Android has widgets.'),
};
