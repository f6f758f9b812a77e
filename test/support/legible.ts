import type { CDPSession, Page } from '@playwright/test';

/** One text on the screen: its colour, how much of it is painted (0 to 1), the contrast that it needs, and its lines. */
type Words = {
  text: string;
  colour: number[];
  opacity: number;
  least: number;
  boxes: [left: number, top: number, right: number, bottom: number][];
  told?: string;
};

/** Runs in the page. */
function readTexts(): Words[] {
  function textOf(element: Element, text: string, boxes: Iterable<DOMRect>, { color, fill, fontSize, fontWeight }: CSSStyleDeclaration) {
    const [red = 0, green = 0, blue = 0, alpha = 1] = (element instanceof SVGElement ? fill : color).match(/[\d.]+/g)?.map(Number) ?? [];
    let shown = 1;
    const clip = { left: 0, top: 0, right: innerWidth, bottom: innerHeight };
    for (let at: Element | null = element; at; at = at.parentElement) {
      const { opacity, overflow } = getComputedStyle(at);
      shown *= Number(opacity);
      if (overflow === 'visible') continue;
      const { left, top, right, bottom } = at.getBoundingClientRect();
      clip.left = Math.max(clip.left, left);
      clip.top = Math.max(clip.top, top);
      clip.right = Math.min(clip.right, right);
      clip.bottom = Math.min(clip.bottom, bottom);
    }
    const points = parseFloat(fontSize);
    const isLarge = points >= 24 || (points >= 18.6 && Number(fontWeight) >= 700);
    return {
      text: text.trim(),
      colour: [red, green, blue],
      opacity: alpha * shown,
      least: isLarge || shown < 1 ? 3 : 4.5,
      boxes: [...boxes].map(({ left, top, right, bottom }): Words['boxes'][number] => [
        Math.floor(Math.max(clip.left, left)),
        Math.floor(Math.max(clip.top, top)),
        Math.ceil(Math.min(clip.right, right)),
        Math.ceil(Math.min(clip.bottom, bottom)),
      ]),
    };
  }

  return [...document.querySelectorAll('body :not(script, style, noscript, [inert], [inert] *)')]
    .filter((element) => element.checkVisibility({ opacityProperty: true, visibilityProperty: true }))
    .flatMap((element) => {
      if (element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement)
        return textOf(
          element,
          element.value || element.placeholder,
          [element.getBoundingClientRect()],
          getComputedStyle(element, element.value ? undefined : '::placeholder'),
        );
      return [...element.childNodes].flatMap((node) => {
        if (!(node instanceof Text)) return [];
        const range = document.createRange();
        range.selectNodeContents(node);
        return textOf(element, node.data, range.getClientRects(), getComputedStyle(element));
      });
    })
    .map((text) => ({ ...text, boxes: text.boxes.filter(([left, top, right, bottom]) => left < right && top < bottom) }))
    .filter(({ text, boxes }) => /[\p{L}\p{N}]/u.test(text) && boxes.length > 0);
}

/**
 * Runs in the page. `shots` are the screen without its texts and, for an exact answer, with all of them in black and in white:
 * that tells which pixels belong to a text that nothing covers, and what it is painted on inside a half transparent parent.
 */
async function findFaint({ texts, shots }: { texts: Words[]; shots: string[] }) {
  const [empty, black, white] = await Promise.all(
    shots.map(async (shot) => {
      const image = await createImageBitmap(new Blob([Uint8Array.from(atob(shot), (letter) => letter.charCodeAt(0))]));
      const canvas = new OffscreenCanvas(image.width, image.height).getContext('2d', { willReadFrequently: true })!;
      canvas.drawImage(image, 0, 0);
      return canvas.getImageData(0, 0, image.width, image.height);
    }),
  );
  const { data: ground, width } = empty!;
  const linear = (channel: number) => (channel <= 10 ? channel / 3294.6 : ((channel / 255 + 0.055) / 1.055) ** 2.4);
  const luminance = (colour: number[]) => 0.2126 * linear(colour[0]!) + 0.7152 * linear(colour[1]!) + 0.0722 * linear(colour[2]!) + 0.05;
  const hex = (colour: number[]) => `#${colour.map((channel) => Math.round(channel).toString(16).padStart(2, '0')).join('')}`.toUpperCase();

  return texts.filter((text) => {
    const pixels = text.boxes.flatMap(([left, top, right, bottom]) => {
      const found: number[] = [];
      for (let y = top; y < bottom; y++) for (let x = left; x < right; x++) found.push((y * width + x) * 4);
      return found;
    });
    const ink = (at: number) => (black && white ? (white.data[at + 1]! - black.data[at + 1]!) / 255 : 1);
    const most = pixels.reduce((most, at) => Math.max(most, ink(at)), 0);
    if (most < 0.05) return false;

    function painted(at: number) {
      const behind = [...ground.subarray(at, at + 3)];
      const word = behind.map((channel, index) => {
        const below = black ? (channel - black.data[at + index]!) / ink(at) : channel;
        return Math.min(255, Math.max(0, channel + text.opacity * (text.colour[index]! - below)));
      });
      const ratio = luminance(word) / luminance(behind);
      return { contrast: Math.max(ratio, 1 / ratio), told: `${hex(word)} on ${hex(behind)}` };
    }

    // Most of a text stands on one colour.
    const known = new Map<number, ReturnType<typeof painted>>();
    const contrasts = pixels
      .filter((at) => ink(at) > most / 2)
      .map((at) => {
        const key = black ? at : (ground[at]! << 16) | (ground[at + 1]! << 8) | ground[at + 2]!;
        const one = known.get(key) ?? painted(at);
        known.set(key, one);
        return one;
      })
      .sort((one, other) => one.contrast - other.contrast);
    // It can be read only if that holds for each of its parts, so the worst quarter counts.
    const { contrast, told } = contrasts[contrasts.length >> 2]!;
    text.told = `"${text.text}" has ${contrast.toFixed(1)}, ${told}`;
    return contrast < text.least - 0.05;
  });
}

/** Runs in the page. Without `colour` the texts have their own again. */
function paintTexts(colour?: string) {
  const sheet = document.getElementById('painted-texts') ?? document.head.appendChild(document.createElement('style'));
  sheet.id = 'painted-texts';
  sheet.textContent = colour
    ? `*, ::placeholder { -webkit-text-fill-color: ${colour} !important; transition: none !important; caret-color: transparent !important }
       text, tspan { fill: ${colour} !important; stroke: none !important }`
    : '';
}

async function faintNow(page: Page, session: CDPSession) {
  async function shoot(colour: string) {
    await page.evaluate(paintTexts, colour);
    // Twice as fast as `page.screenshot`.
    return (await session.send('Page.captureScreenshot', { optimizeForSpeed: true })).data;
  }
  const texts = await page.evaluate(readTexts);
  const shots = [await shoot('transparent')];
  const suspects = await page.evaluate(findFaint, { texts, shots });
  const faint =
    suspects.length > 0
      ? await page.evaluate(findFaint, { texts: suspects, shots: [...shots, await shoot('#000'), await shoot('#FFF')] })
      : [];
  await page.evaluate(paintTexts, undefined);
  return faint;
}

/**
 * The texts on the screen that are hard to read, in both themes: less than 4.5 to 1 against the pixels painted behind them, or 3 to 1
 * where they are large, or faded because something is off. Needs a `deviceScaleFactor` of 1. Leaves the page in the dark theme.
 */
export async function faintTexts(page: Page) {
  const faint: string[] = [];
  const session = await page.context().newCDPSession(page);
  for (const scheme of ['light', 'dark'] as const) {
    await page.emulateMedia({ colorScheme: scheme });
    await page.waitForFunction((scheme) => document.documentElement.style.colorScheme === scheme, scheme);
    // Something may still fade in or run past. What is faint stays so.
    let found = await faintNow(page, session);
    for (let round = 0; found.length > 0 && round < 4; round++) {
      await page.waitForTimeout(100);
      const now = await faintNow(page, session);
      const stayed = now.filter(({ text }) => found.some((before) => before.text === text));
      if (stayed.length === found.length) break;
      found = stayed;
    }
    faint.push(...found.map(({ told }) => `${scheme}: ${told}`));
  }
  await session.detach();
  return faint;
}
