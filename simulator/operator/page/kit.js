/** An element. Texts go in as texts, never as markup: much of what the page shows was typed into the app. */
export function h(tag, properties, ...children) {
  const element = Object.assign(document.createElement(tag), properties);
  element.append(...children.flat().filter(Boolean));
  return element;
}

/** Asks the operator's interface; with a body it is a POST. What it refuses fails with its reason. */
export async function ask(path, body) {
  const sending = body && { method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify(body) };
  const answer = await fetch(`/operator/${path}`, sending);
  const content = await answer.json();
  if (!answer.ok) throw new Error(content.message);
  return content;
}

export const list = (rows, whenEmpty) => (rows.length ? h('ul', {}, rows) : h('p', { className: 'empty' }, whenEmpty));

export const row = (title, detail, ...ends) => h('li', {}, h('div', {}, title, detail && h('small', {}, detail)), ends);

export const field = (label, control) => h('label', {}, h('small', {}, label), control);

/** A value that a click copies. Without https, a browser keeps the clipboard from a page of another machine. */
export function copyable(value) {
  const button = h('button', { className: 'copy', title: 'Copy' }, value);
  button.onclick = async () => {
    if (!navigator.clipboard) return prompt('Copy it from here:', value);
    await navigator.clipboard.writeText(value);
    button.animate({ background: ['#4ab9a1', '#4ab9a100'] }, 600);
  };
  return button;
}
