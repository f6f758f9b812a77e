import type { Page } from '@playwright/test';

/** Small, usual and lying phones, and tablets held both ways. */
const SIZES = ['375x667', '320x568', '812x375', '1180x820', '1280x800', '820x1180'];

/**
 * Runs in the page: the controls of the screen on top that a finger can't get at, with the reason. They are cut by a box that doesn't
 * scroll, or most of them lies under something else.
 */
async function findUnreachable() {
  const roles = 'button link switch checkbox radio tab slider spinbutton textbox menuitem option'.split(' ');
  const controls = ['input', 'textarea', ...roles.map((role) => `[role=${role}]`)].join();
  const hidden = ':is([inert], [aria-hidden=true])';
  const shares = [0.1, 0.3, 0.5, 0.7, 0.9];
  const places = shares.flatMap((x) => shares.map((y) => [x, y] as const));
  const scrolled = new Map<Element, [left: number, top: number]>();

  function ancestorsOf(element: Element) {
    const boxes: [Element, CSSStyleDeclaration][] = [];
    for (let box = element.parentElement; box; box = box.parentElement) boxes.push([box, getComputedStyle(box)]);
    return boxes;
  }

  /** Where the control is drawn. Of one that is turned, as in a ring of keys, the part around its middle. */
  function areaOf(control: Element, around: ReturnType<typeof ancestorsOf>) {
    const { x, y, width, height } = control.getBoundingClientRect();
    const turned = around.some(([, { transform }]) => transform !== 'none' && new DOMMatrix(transform).b !== 0);
    return turned ? new DOMRect(x + width / 4, y + height / 4, width / 2, height / 2) : new DOMRect(x, y, width, height);
  }

  /** Brings it to the middle of what scrolls, as a finger would. A swipe that turns pages leaves the control. */
  function scrollTo(control: Element, around: ReturnType<typeof ancestorsOf>) {
    const [scrolls, middleOf] = [/auto|scroll/, (start: number, length: number) => start + length / 2];
    for (const [box, { overflowX, overflowY, scrollSnapType }] of around) {
      const [inner, outer] = [control.getBoundingClientRect(), box.getBoundingClientRect()];
      if (!scrolled.has(box)) scrolled.set(box, [box.scrollLeft, box.scrollTop]);
      if (scrolls.test(overflowY)) box.scrollTop += middleOf(inner.top, inner.height) - middleOf(outer.top, outer.height);
      if (scrolls.test(overflowX) && scrollSnapType === 'none')
        box.scrollLeft += middleOf(inner.left, inner.width) - middleOf(outer.left, outer.width);
    }
  }

  function problemOf(control: Element, around: ReturnType<typeof ancestorsOf>) {
    const whole = areaOf(control, around);
    let { left, top, right, bottom } = whole;
    let [width, height] = [whole.width, whole.height];
    const clips = around.filter(([, { overflowX, overflowY }]) => overflowX !== 'visible' || overflowY !== 'visible');
    for (const box of [new DOMRect(0, 0, innerWidth, innerHeight), ...clips.map(([each]) => each.getBoundingClientRect())]) {
      [left, right] = [Math.max(left, box.left), Math.min(right, box.right)];
      [top, bottom] = [Math.max(top, box.top), Math.min(bottom, box.bottom)];
      // What is larger than its list can only be seen in parts.
      [width, height] = [Math.min(width, box.width), Math.min(height, box.height)];
    }
    const cut = Math.max(width - (right - left), height - (bottom - top));
    if (cut > 3) return `cut by ${Math.round(cut)} points`;
    const covers = places.flatMap(([x, y]) => {
      const hit = document.elementFromPoint(left + (right - left) * x, top + (bottom - top) * y);
      return !hit || control.contains(hit) || hit.contains(control) ? [] : [hit];
    });
    // Inside a round slider stand other controls.
    if (covers.length < places.length * (control.matches('[role=slider]') ? 0.7 : 0.4)) return undefined;
    const cover = covers[0]!.closest('[aria-label], [role]') ?? covers[0]!;
    return `under "${cover.getAttribute('aria-label') ?? cover.textContent}"`;
  }

  function find() {
    const problems = [...document.querySelectorAll(`:is(${controls}):not(${hidden}, ${hidden} *)`)].flatMap((control) => {
      const { width, height } = control.getBoundingClientRect();
      if (width === 0 || height === 0 || !control.checkVisibility({ visibilityProperty: true })) return [];
      const around = ancestorsOf(control);
      if (!problemOf(control, around)) return [];
      scrollTo(control, around);
      const problem = problemOf(control, around);
      return problem ? `"${control.getAttribute('aria-label') ?? control.textContent}" is ${problem}` : [];
    });
    for (const [box, place] of scrolled) box.scrollTo(...place);
    scrolled.clear();
    return problems;
  }

  // A page may take a moment to fit the window.
  let problems: string[] = [];
  for (let tries = 0; tries < 12; tries++) {
    await new Promise((resolve) => setTimeout(resolve, 50 * Math.min(tries, 4)));
    await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));
    problems = find();
    if (problems.length === 0) break;
  }
  return problems;
}

/** Shows the open screen at the sizes of phones and tablets, and lists the controls that nobody can reach there. */
export async function unreachable(page: Page, onFound?: (size: string) => Promise<unknown>) {
  const before = page.viewportSize()!;
  const problems: string[] = [];
  for (const name of SIZES) {
    const [width = 0, height = 0] = name.split('x').map(Number);
    await page.setViewportSize({ width, height });
    const found = await page.evaluate(findUnreachable);
    if (found.length) await onFound?.(name);
    problems.push(...new Set(found.map((problem) => `at ${name} ${problem}`)));
  }
  await page.setViewportSize(before);
  return problems;
}
