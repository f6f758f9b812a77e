function element<Tag extends keyof HTMLElementTagNameMap>(tag: Tag, style: string, ...children: (Node | string)[]) {
  const made = document.createElement(tag);
  made.style.cssText = style;
  made.append(...children);
  return made;
}

/** Stands in for a page of the native side: a card with what the bridge was given. It is the simulated phone's, not the app's. */
export function showNativePage(title: string, fields: Record<string, unknown>) {
  const rows = Object.entries(fields).flatMap(([name, value]) => [
    element('dt', 'opacity: 0.65', name),
    element('dd', 'margin: 0; text-align: end; overflow-wrap: anywhere', typeof value === 'string' ? value : JSON.stringify(value)),
  ]);
  const close = element(
    'button',
    'width: 100%; height: 44px; border: 0; border-radius: 12px; background: light-dark(#e4e7ed, #393b41); font: inherit',
    'Close',
  );
  const card = element(
    'dialog',
    'width: min(76vw, 320px); padding: 20px; border: 0; border-radius: 15px; background: light-dark(#fff, #232326); font: 14px/1.4 system-ui; box-shadow: 0 0 0 100vmax #0006',
    element('h2', 'margin: 0; font-size: 17px; font-weight: 500', title),
    element('dl', 'display: grid; grid-template-columns: auto 1fr; gap: 6px 16px; margin: 16px 0 20px', ...rows),
    close,
  );
  card.ariaLabel = title;
  close.onclick = () => card.close();
  card.onclose = () => card.remove();
  document.body.append(card);
  card.showModal();
}
