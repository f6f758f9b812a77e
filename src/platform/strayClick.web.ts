const swallow = (event: Event) => event.stopPropagation();

export function swallowClick() {
  addEventListener('click', swallow, true);
  setTimeout(() => removeEventListener('click', swallow, true));
}
