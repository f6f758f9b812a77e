import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';

/** Small phones, usual ones, one in landscape, and tablets held both ways. */
const SIZES = ['375x667', '320x568', '812x375', '1180x820', '1280x800', '820x1180'];

/**
 * Runs in the page: the controls of the screen on top that a finger can't get at, with the reason. They are cut by a box that doesn't
 * scroll, or most of them lies under something else.
 */
function findUnreachable() {
  const roles = 'button link switch checkbox radio tab slider spinbutton textbox menuitem option'.split(' ');
  const controls = ['input', 'textarea', ...roles.map((role) => `[role=${role}]`)].join();
  const hidden = ':is([inert], [aria-hidden=true])';
  const shares = [0.1, 0.3, 0.5, 0.7, 0.9];
  const places = shares.flatMap((x) => shares.map((y) => [x, y] as const));
  /** In square points. */
  const ROOM = 50 * 50;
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
    const scrolls = /auto|scroll/;
    const middleOf = (start: number, length: number) => start + length / 2;
    for (const [box, { overflowX, overflowY, scrollSnapType }] of around) {
      const inner = control.getBoundingClientRect();
      const outer = box.getBoundingClientRect();
      if (!scrolled.has(box)) scrolled.set(box, [box.scrollLeft, box.scrollTop]);
      if (scrolls.test(overflowY)) box.scrollTop += middleOf(inner.top, inner.height) - middleOf(outer.top, outer.height);
      if (scrolls.test(overflowX) && scrollSnapType === 'none')
        box.scrollLeft += middleOf(inner.left, inner.width) - middleOf(outer.left, outer.width);
    }
  }

  function problemOf(control: Element, around: ReturnType<typeof ancestorsOf>) {
    const whole = areaOf(control, around);
    let { left, top, right, bottom } = whole;
    let width = whole.width;
    let height = whole.height;
    const clips = around.filter(([, { overflowX, overflowY }]) => overflowX !== 'visible' || overflowY !== 'visible');
    for (const box of [new DOMRect(0, 0, innerWidth, innerHeight), ...clips.map(([each]) => each.getBoundingClientRect())]) {
      left = Math.max(left, box.left);
      right = Math.min(right, box.right);
      top = Math.max(top, box.top);
      bottom = Math.min(bottom, box.bottom);
      // What is larger than its list can only be seen in parts.
      width = Math.min(width, box.width);
      height = Math.min(height, box.height);
    }
    const cut = Math.max(width - (right - left), height - (bottom - top));
    if (cut > 3) return `cut by ${Math.round(cut)} points`;
    // One that is switched off lets a finger through to its card.
    if (control.matches(':disabled, [aria-disabled=true]')) return undefined;
    // Keys may stand on a card or inside a round slider, as long as that has room left for a finger.
    const area = (right - left) * (bottom - top);
    const needed = Math.min(ROOM, area * 0.6);
    let free = 0;
    let cover: Element | undefined;
    for (const [x, y] of places) {
      const hit = document.elementFromPoint(left + (right - left) * x, top + (bottom - top) * y);
      if (!hit || control.contains(hit) || hit.contains(control)) free++;
      else cover ??= hit.closest('[aria-label], [role]') ?? hit;
      if (area * (free / places.length) >= needed) return undefined;
    }
    return `under "${cover?.getAttribute('aria-label') ?? cover?.textContent}"`;
  }

  const problems = [...document.querySelectorAll(`:is(${controls}):not(${hidden}, ${hidden} *)`)].flatMap((control) => {
    const { width, height } = control.getBoundingClientRect();
    // What lies behind its own row is there for keyboards and screen readers.
    const isUnseen = Number(getComputedStyle(control).zIndex) < 0;
    if (isUnseen || width === 0 || height === 0 || !control.checkVisibility({ visibilityProperty: true })) return [];
    const around = ancestorsOf(control);
    if (!problemOf(control, around)) return [];
    scrollTo(control, around);
    const problem = problemOf(control, around);
    return problem ? `"${control.getAttribute('aria-label') ?? control.textContent}" is ${problem}` : [];
  });
  for (const [box, place] of scrolled) box.scrollTo(...place);
  return problems;
}

const DOTS = ' ends in dots';
const ownTexts = new Set(Object.values(JSON.parse(readFileSync('src/locales/en.json', 'utf8'))));

/** A name that somebody gave, or a line that runs, may end in dots. The app's own words and a reading may not: "4…" isn't 46 %. */
function misleads(problem: string) {
  const text = problem.slice(1, -DOTS.length - 1);
  return !problem.endsWith(DOTS) || ownTexts.has(text) || /^[\d.,:+-]+ ?\S{0,6}$/.test(text);
}

/** Runs in the page: the words of the screen on top that are broken or end in dots, or are cut by a box that is too low for them. */
function findCutWords() {
  /** No narrow tile has room for a longer word. */
  const LONGEST = 13;
  const range = document.createRange();
  const cut = (text: Text) => {
    const boxes: DOMRect[] = [];
    for (let box = text.parentElement; box; box = box.parentElement)
      if (getComputedStyle(box).overflowY !== 'visible') boxes.push(box.getBoundingClientRect());
    return [...text.data.matchAll(/[\p{L}\p{N}]+/gu)].flatMap(({ 0: word, index }) => {
      range.setStart(text, index);
      range.setEnd(text, index + word.length);
      const lines = [...range.getClientRects()];
      const { top, bottom, height } = lines[0] ?? new DOMRect();
      if (lines.length > 1 && lines.at(-1)!.top > top && word.length <= LONGEST) return `"${word}" is broken`;
      // A higher box is a list. A line that is out of sight was left out for want of room, and the one before it ends in dots.
      const lost = boxes.filter((box) => box.height < 3 * height).map((box) => Math.max(box.top - top, bottom - box.bottom));
      // Above and below its letters a line has some air.
      return lost.some((part) => part > 0.2 * height && part < 0.8 * height) ? `"${word}" is cut` : [];
    });
  };
  const dots = (element: Element) => {
    const { textOverflow, whiteSpace, fontSize } = getComputedStyle(element);
    if (element.childElementCount > 0 || textOverflow !== 'ellipsis') return [];
    range.selectNodeContents(element);
    const place = element.getBoundingClientRect();
    const text = range.getBoundingClientRect();
    // Where lines wrap, the blank at the end of one may stand out.
    const isTooLong = whiteSpace === 'nowrap' ? text.right > place.right + 0.5 : text.bottom > place.bottom + parseFloat(fontSize) / 2;
    return isTooLong ? [`"${element.textContent}" ends in dots`] : [];
  };
  return [...document.querySelectorAll('body :not(script, style, noscript, [inert], [inert] *)')]
    .filter((element) => element.checkVisibility())
    .flatMap((element) => [...dots(element), ...[...element.childNodes].flatMap((node) => (node instanceof Text ? cut(node) : []))]);
}

/** Runs in the page: the texts whose letters, or signs above and below them, are cut by the text's own box. */
function findCutLetters() {
  const pen = document.createElement('canvas').getContext('2d')!;
  const range = document.createRange();
  return [...document.querySelectorAll('body :not(script, style, noscript, [inert], [inert] *)')].flatMap((element) => {
    const { overflowY, fontWeight, fontSize, fontFamily, lineHeight } = getComputedStyle(element);
    const text = element.childElementCount > 0 || overflowY === 'visible' ? '' : element.textContent;
    if (!/\p{L}/u.test(text) || !element.checkVisibility()) return [];
    pen.font = `${fontWeight} ${fontSize} ${fontFamily}`;
    const ink = pen.measureText(text);
    range.selectNodeContents(element);
    const base = range.getBoundingClientRect().top + ink.fontBoundingBoxAscent;
    const { top } = element.getBoundingClientRect();
    const foot = top + (parseFloat(lineHeight) || element.clientHeight);
    // Letters are painted on whole points.
    const isCut = base - ink.actualBoundingBoxAscent < top - 1.5 || base + ink.actualBoundingBoxDescent > foot + 1.5;
    return isCut ? [`"${text}" loses parts of its letters`] : [];
  });
}

/** What `find` lists in the page once that has had the time to fit the window. */
async function lasting(page: Page, find: () => string[], counts: (problem: string) => boolean = () => true) {
  let problems: string[] = [];
  for (let tries = 0; tries < 12; tries++) {
    await page.evaluate(
      async (pause) => {
        await new Promise((resolve) => setTimeout(resolve, pause));
        await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));
      },
      50 * Math.min(tries, 4),
    );
    problems = (await page.evaluate(find)).filter(counts);
    if (problems.length === 0) break;
  }
  return problems;
}

/** Shows the open screen with words as large as they get, and lists those that don't fit. */
export async function cutWords(page: Page) {
  const enlarge = (zoom: number) =>
    page.evaluate((by) => {
      Object.defineProperty(window, 'outerWidth', { get: () => innerWidth * by, configurable: true });
      Object.defineProperty(window, 'outerHeight', { get: () => innerHeight * by, configurable: true });
      dispatchEvent(new Event('resize'));
    }, zoom);
  await enlarge(1.3);
  const problems = await lasting(page, findCutWords, misleads);
  await enlarge(1);
  return problems;
}

/** Runs in the page: the screen on top scrolls, though it leaves both sides of a wide window empty. */
function findPhoneColumn() {
  const isShown = (element: Element) => element.checkVisibility() && !element.closest('[inert]');
  const range = document.createRange();
  return [...document.querySelectorAll('body *')].flatMap((box) => {
    if (box.scrollHeight < box.clientHeight + 24 || !/auto|scroll/.test(getComputedStyle(box).overflowY) || !isShown(box)) return [];
    const inside = [...box.querySelectorAll('*')].filter(isShown);
    const controls = inside.filter((each) => each.matches('input, [role=button], [role=radio], [role=slider], [role=switch]'));
    // The box of a text may be as wide as the page.
    const words = inside.flatMap((each) => [...each.childNodes].filter((node) => node instanceof Text));
    const areas = [...controls, ...words]
      .map((each) => (range.selectNode(each), range.getBoundingClientRect()))
      .filter(({ width }) => width > 0);
    const left = Math.min(...areas.map((area) => area.left));
    const right = Math.max(...areas.map((area) => area.right));
    const isInTheMiddle = left > innerWidth * 0.22 && left < innerWidth / 2 && right < innerWidth * 0.78;
    return isInTheMiddle ? "is a phone's column that scrolls" : [];
  });
}

/** Shows the open screen on a phone and a tablet in landscape, and says where it doesn't use their width. */
export const phoneColumns = (page: Page) => atSizes(page, ['812x375', '1280x800'], findPhoneColumn);

/** Shows the open screen at the sizes of phones and tablets, and lists the controls that nobody can reach there. */
export const unreachable = (page: Page) => atSizes(page, SIZES, findUnreachable);

async function atSizes(page: Page, sizes: readonly string[], find: () => string[]) {
  const before = page.viewportSize()!;
  // Painting each size would take longer than everything else.
  const paint = (opacity: string) => page.evaluate((value) => (document.documentElement.style.opacity = value), opacity);
  await paint('0');
  const problems: string[] = [];
  for (const name of sizes) {
    const [width = 0, height = 0] = name.split('x').map(Number);
    await page.setViewportSize({ width, height });
    const found = await lasting(page, find);
    problems.push(...new Set(found.map((problem) => `at ${name} ${problem}`)));
  }
  await page.setViewportSize(before);
  await paint('');
  return problems;
}

export const cutLetters = (page: Page) => lasting(page, findCutLetters);
