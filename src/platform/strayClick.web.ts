const swallow = (event: Event) => event.stopPropagation();
const letThrough = () => removeEventListener('click', swallow, true);

export function swallowClick() {
  addEventListener('click', swallow, true);
  setTimeout(letThrough);
  // A busy browser may run the timer only after the next tap, which must not be lost.
  addEventListener('pointerdown', letThrough, { capture: true, once: true });
}
