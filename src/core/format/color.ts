// Functions that run on every frame of a drag are worklets, and must be declared before the worklets that call them.

/** 0 to 255. */
export type Rgb = { r: number; g: number; b: number };
/** Hue in degrees, the others in percent. */
export type Hsv = { h: number; s: number; v: number };
export type Hsl = { h: number; s: number; l: number };

type Three = [number, number, number];

/** Hue in degrees. Saturation, value and the returned channels range from 0 to 1. */
export function hsvToChannels(hue: number, s: number, v: number): Three {
  'worklet';
  const sixth = (((hue % 360) + 360) % 360) / 60;
  const whole = Math.floor(sixth);
  const part = sixth % 1;
  const least = v * (1 - s);
  const falling = v * (1 - part * s);
  const rising = v * (1 - (1 - part) * s);
  const red = [v, falling, least, least, rising, v];
  return [red[whole] ?? v, red[(whole + 4) % 6] ?? v, red[(whole + 2) % 6] ?? v];
}

/** Channels from 0 to 1 as `#rrggbb`. */
export function channelsToHex(channels: Three) {
  'worklet';
  return `#${channels
    .map((channel) =>
      Math.round(channel * 255)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
}

/** In degrees, unrounded. Greys have the hue 0. */
function hueOf({ r, g, b }: Rgb, most: number, least: number) {
  const spread = most - least;
  if (!spread) return 0;
  if (most === r) return ((g - b) / spread + (g < b ? 6 : 0)) * 60;
  if (most === g) return ((b - r) / spread + 2) * 60;
  return ((r - g) / spread + 4) * 60;
}

/** Unrounded: the hue in degrees, the brightest and the darkest channel from 0 to 1. */
export function measure(color: Rgb) {
  const most = Math.max(color.r, color.g, color.b);
  const least = Math.min(color.r, color.g, color.b);
  return { hue: hueOf(color, most, least), most: most / 255, least: least / 255 };
}

/** Makes a conversion accept either an object or its three numbers as separate arguments. */
const taking =
  <Key extends string, Result>([first, second, third]: [Key, Key, Key], convert: (...numbers: Three) => Result) =>
  (...given: Three | [Record<Key, number>]) =>
    given.length === 3 ? convert(...given) : convert(given[0][first], given[0][second], given[0][third]);

const percent = (share: number) => Math.round(share * 100);
const toRgb = ([r, g, b]: Three, whole: (channel: number) => number): Rgb => ({ r: whole(r * 255), g: whole(g * 255), b: whole(b * 255) });

/** Lower case. */
export const rgb2Hex = taking(['r', 'g', 'b'], (r, g, b) => `#${[r, g, b].map((channel) => int2hex(Math.round(channel), 2)).join('')}`);

/** Upper case. */
export const hsv2Hex = taking(['h', 's', 'v'], (h, s, v) => channelsToHex(hsvToChannels(h, s / 100, v / 100)).toUpperCase());
export { hsv2Hex as hsvToHex };

/** Truncates the channels, whereas the other conversions round them. */
export const hsv2Rgb = taking(['h', 's', 'v'], (h, s, v) => toRgb(hsvToChannels(h, s / 100, v / 100), Math.trunc));

export const hsl2Rgb = taking(['h', 's', 'l'], (h, s, l) => {
  const most = (l + (s / 100) * Math.min(l, 100 - l)) / 100;
  return toRgb(hsvToChannels(h, most && 2 - l / 50 / most, most), Math.round);
});

export const rgb2Hsv = taking(['r', 'g', 'b'], (r, g, b): Hsv => {
  const { hue, most, least } = measure({ r, g, b });
  return { h: Math.round(hue), s: percent(most && (most - least) / most), v: percent(most) };
});

export const rgb2Hsl = taking(['r', 'g', 'b'], (r, g, b): Hsl => {
  const { hue, most, least } = measure({ r, g, b });
  const spread = most - least;
  const sum = most + least;
  return { h: Math.round(hue), s: percent(spread && spread / Math.min(sum, 2 - sum)), l: percent(sum / 2) };
});

/** Six digits, with or without "#"; nothing else. */
export function hex2Rgb(text: string): Rgb | null {
  if (!/^#?[\da-f]{6}$/i.test(text)) return null;
  const all = hex2int(text.slice(-6));
  return { r: all >> 16, g: (all >> 8) & 255, b: all & 255 };
}

/** Invalid text counts as black. */
export const hex2Hsv = (text: string) => rgb2Hsv(hex2Rgb(text) ?? { r: 0, g: 0, b: 0 });

export const hex2int = (text: string) => parseInt(text, 16) || 0;

/** Zero gives only the padding: the empty text at width 0. */
export const int2hex = (value: number, width = 0) => (value >= 1 ? Math.trunc(value).toString(16) : '').padStart(width, '0');

const limited = (channel: number) => Math.min(255, Math.max(0, channel || 0));

/** The colour of white light, as `rgb(r,g,b)` or `#rrggbb`. */
export function tempToRgb(kelvin: number, asHex = false) {
  const t = kelvin / 100;
  const curve = (x: number, base: number, slope: number, bend: number) => limited(base + slope * x + bend * Math.log(x));
  const red = t < 66 ? 255 : curve(t - 55, 351.97690566805693, 0.114206453784165, -40.25366309332127);
  const green =
    t < 66
      ? curve(t - 2, -155.25485562709179, -0.44596950469579133, 104.49216199393888)
      : curve(t - 50, 325.4494125711974, 0.07943456536662342, -28.0852963507957);
  const blue = t >= 66 ? 255 : t <= 20 ? 0 : curve(t - 10, -254.76935184120902, 0.8274096064007395, 115.67994401066147);
  return asHex ? rgb2Hex(Math.trunc(red), Math.trunc(green), Math.trunc(blue)) : `rgb(${[red, green, blue].map(Math.round).join()})`;
}

/** Like `tempToRgb`, with an approximation that is pure white at 6600 K. */
export function getColorFromKelvin(kelvin: number) {
  const t = Math.min(40_000, Math.max(1000, kelvin)) / 100;
  const red = t <= 66 ? 255 : 329.698727446 * (t - 60) ** -0.1332047592;
  const green = t <= 66 ? 99.4708025861 * Math.log(t) - 161.1195681661 : 288.1221695283 * (t - 60) ** -0.0755148492;
  const blue = t >= 66 ? 255 : t <= 19 ? 0 : 138.5177312231 * Math.log(t - 10) - 305.0447927307;
  return rgb2Hex(limited(red), limited(green), limited(blue));
}

/** One colour every 100 K. */
export const generateColorsFromKelvin = (from: number, to: number) =>
  Array.from({ length: Math.floor((to - from) / 100) + 1 }, (_, step) => getColorFromKelvin(from + step * 100));
