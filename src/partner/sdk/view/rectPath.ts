import { checkParseInt } from '#/core/format/check';

export type RectShape = { width: number; height: number } & Partial<
  Record<`border${'' | 'TopLeft' | 'TopRight' | 'BottomRight' | 'BottomLeft'}Radius`, number>
>;

/** The outline of a rectangle with a radius for each corner, clockwise from the top left. */
export function rectPath(shape: RectShape) {
  const width = checkParseInt(shape.width);
  const height = checkParseInt(shape.height);
  const radius = (own = shape.borderRadius ?? 0) => Math.min(Math.max(own, 0), Math.min(width, height) / 2);
  const tl = radius(shape.borderTopLeftRadius);
  const tr = radius(shape.borderTopRightRadius);
  const bl = radius(shape.borderBottomLeftRadius);
  const br = radius(shape.borderBottomRightRadius);
  const arc = (r: number, x: number, y: number) => (r > 0 ? ['A', r, r, 0, 0, 1, x, y] : []);
  return [
    ['M', tl, 0],
    ['H', width - tr, ...arc(tr, width, tr)],
    ['V', height - br, ...arc(br, width - br, height)],
    ['H', bl, ...arc(bl, 0, height - bl)],
    ['V', tl, ...arc(tl, tl, 0)],
  ]
    .flat()
    .join(' ');
}
