import { hex2int, hsvToHex, tempToRgb } from '#/core/format/color';

export type Action = { delayTime?: number | string; funNoName?: string; funShowType?: string; funVal?: string; funValName?: string };

function fieldsOf(json: string | undefined): Partial<Record<string, string | number>> {
  try {
    return JSON.parse(json || '{}') ?? {};
  } catch {
    return {};
  }
}

/** The colour that an action sets; nothing for a value that is told in words. */
export function actionColor({ funShowType, funVal }: Action) {
  if (funShowType === 'color') return funVal;
  if (funShowType === 'temp2') return tempToRgb(Number(fieldsOf(funVal).t) || 2700, true);
  if (funShowType !== 'hsv') return undefined;
  const { h = '', h2, s = 100, v = 100 } = fieldsOf(funVal);
  // Without `h2` the hue is spread over all six digits of a text that only looks like a colour.
  const hue = h2 ?? (hex2int(String(h).replace('#', '')) / 0xffffff) * 360;
  return hsvToHex(Number(hue), Number(s), Number(v));
}
