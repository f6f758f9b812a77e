import { useEffect, useEffectEvent, useRef } from 'react';
import type { Pull } from './sheet';
import { swallowClick } from './strayClick';
import { onTouchEnd } from './touchEnd.web';

/** Whether something between the finger and the sheet needs a drag downwards for itself. */
function isTaken(target: EventTarget | null, sheet: HTMLElement) {
  for (let at = target as Element | null; at && at !== sheet; at = at.parentElement) {
    if (at.scrollTop > 0 || at.matches('input, textarea') || getComputedStyle(at).touchAction === 'none') return true;
  }
  return false;
}

/** Touch events, not pointer events: only they can keep a list that is at its top from taking the finger. */
function followPulls(sheet: HTMLElement, { onMove, onEnd }: Pull) {
  const listening = new AbortController();
  const options = { signal: listening.signal, passive: false, capture: true };
  let drag: { x: number; y: number; pulls: boolean; distance: number; time: number; speed: number } | undefined;
  const pointOf = (event: MouseEvent | TouchEvent) => ('touches' in event ? event.touches[0]! : event);

  function begin(event: MouseEvent | TouchEvent) {
    if (drag?.pulls || ('button' in event && event.button !== 0)) return;
    const { clientX: x, clientY: y } = pointOf(event);
    drag = isTaken(event.target, sheet) ? undefined : { x, y, pulls: false, distance: 0, time: event.timeStamp, speed: 0 };
    onTouchEnd(event, end, listening.signal);
  }

  function move(event: MouseEvent | TouchEvent) {
    if (!drag) return;
    const across = Math.abs(pointOf(event).clientX - drag.x);
    const distance = pointOf(event).clientY - drag.y;
    if (!drag.pulls && Math.hypot(across, distance) < 8) return;
    if (!drag.pulls && distance <= across) {
      drag = undefined;
      return;
    }
    if (event.cancelable) event.preventDefault();
    drag = {
      ...drag,
      pulls: true,
      distance,
      time: event.timeStamp,
      speed: (distance - drag.distance) / Math.max(8, event.timeStamp - drag.time),
    };
    onMove(distance);
  }

  function end(event: Event) {
    if (drag?.pulls) {
      // The button under the mouse has travelled with it, and would take the release for a click.
      swallowClick();
      onEnd(drag.distance, event.timeStamp - drag.time > 100 ? 0 : drag.speed);
    }
    drag = undefined;
  }

  for (const name of ['mousedown', 'touchstart'] as const) sheet.addEventListener(name, begin, options);
  sheet.addEventListener('touchmove', move, options);
  addEventListener('mousemove', move, options);
  addEventListener('mouseup', end, options);
  return () => listening.abort();
}

export function usePull(pull: Pull) {
  const ref = useRef<HTMLElement>(null);
  const onMove = useEffectEvent(pull.onMove);
  const onEnd = useEffectEvent(pull.onEnd);
  useEffect(() => {
    if (ref.current) return followPulls(ref.current, { onMove: (way) => onMove(way), onEnd: (way, speed) => onEnd(way, speed) });
  }, []);
  return { ref };
}

export function takeFocus(view: HTMLElement) {
  if (!view.contains(document.activeElement)) view.focus({ preventScroll: true });
}

/** Not `hidden`: that would scroll towards a field that takes the focus while its sheet is still below the edge. */
export const clipped = { overflow: 'clip' };

export const slidesAcross = { touchAction: 'pan-y' };
