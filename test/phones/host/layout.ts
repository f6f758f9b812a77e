import Yoga, { type Node } from 'yoga-layout';
import type { PhoneSystem } from '../../../tools/phones';
import type { Hardware } from './hardware';
import { textOf, type View } from './views';

/** `x` and `y` are relative to the parent, `pageX` and `pageY` to the window. A text may need more than its height for all its lines. */
export type Box = { x: number; y: number; width: number; height: number; pageX: number; pageY: number; needs?: number };

const config = Yoga.Config.create();
// As in React Native, which keeps Yoga's old deviations from CSS.
config.setErrata(Yoga.ERRATA_ALL);

/** Styles whose value is a keyword, with the prefix of Yoga's constants for it. */
const keywordStyles: Record<string, string> = {
  alignContent: 'ALIGN',
  alignItems: 'ALIGN',
  alignSelf: 'ALIGN',
  display: 'DISPLAY',
  flexDirection: 'FLEX_DIRECTION',
  flexWrap: 'WRAP',
  justifyContent: 'JUSTIFY',
  overflow: 'OVERFLOW',
};

const constant = (prefix: string, keyword: unknown = 'all') =>
  Yoga[`${prefix}_${String(keyword).replace('nowrap', 'no-wrap').replace('-', '_').toUpperCase()}`];

function applyStyle(node: Node, name: string, value: unknown) {
  const set = (property: string, ...values: unknown[]) => node[`set${property[0]!.toUpperCase()}${property.slice(1)}`]!(...values);
  const [, spacing, edge] = /^(margin|padding|border)(Top|Right|Bottom|Left|Start|End|Horizontal|Vertical)?(?:Width)?$/.exec(name) ?? [];
  const prefix = keywordStyles[name];
  if (spacing) set(spacing, constant('EDGE', edge), value);
  else if (prefix) set(name, constant(prefix, value));
  else if (name === 'position') set('positionType', constant('POSITION_TYPE', value));
  else if (/^(top|right|bottom|left|inset)$/.test(name)) set('position', constant('EDGE', name.replace('inset', 'all')), value);
  else if (/^(gap|rowGap|columnGap)$/.test(name)) set('gap', constant('GUTTER', name.slice(0, -3) || 'all'), value);
  else if (/^(width|height|(min|max)(Width|Height)|flex(Grow|Shrink|Basis)?|aspectRatio)$/.test(name)) set(name, value);
}

type Window = Hardware['screen']['window'];

/** There are no fonts here, so a letter counts as half as wide as it is high. */
function measureText(os: PhoneSystem, view: View, availableWidth: number, { fontScale, scale: pixels }: Window) {
  const { fontSize = 14, lineHeight, numberOfLines, allowFontScaling = true, maxFontSizeMultiplier = Infinity } = view.props;
  const scale = allowFontScaling ? Math.min(fontScale, maxFontSizeMultiplier) : 1;
  // Android's lines ignore the limit.
  const lineScale = allowFontScaling && os === 'android' ? fontScale : scale;
  const length = (textOf(view).length * fontSize * scale) / 2;
  const limit = availableWidth || Infinity;
  const lines = Math.min(Math.ceil(length / limit) || 1, numberOfLines || Infinity);
  const needs = lines * (lineHeight ? lineHeight * lineScale : fontSize * 1.193 * scale);
  return { width: Math.min(length, limit), height: Math.ceil(needs * pixels) / pixels, needs };
}

/** Lays out a tree with Yoga, as phones do, and gives each view's box by its tag. `offsets` tells how far lists are scrolled. */
export function layOut(os: PhoneSystem, root: View, window: Window, offsets: Map<number, { x: number; y: number }>) {
  const nodes = new Map<number, Node>();
  const needs = new Map<number, number>();
  // Yoga rounds all edges to whole pixels, and a box may get a hair lower by that.
  config.setPointScaleFactor(window.scale);
  function build(view: View) {
    const node = Yoga.Node.create(config);
    nodes.set(view.tag, node);
    for (const [name, value] of Object.entries(view.props)) if (value != null) applyStyle(node, name, value);
    if (/Text(Input(View)?)?$/.test(view.type))
      node.setMeasureFunc((width) => {
        const size = measureText(os, view, width, window);
        needs.set(view.tag, size.needs);
        return size;
      });
    else view.children.forEach((child, index) => node.insertChild(build(child), index));
    return node;
  }

  const boxes = new Map<number, Box>();
  function collect(view: View, parentX: number, parentY: number) {
    const { left, top, width, height } = nodes.get(view.tag)!.getComputedLayout();
    // A hidden view's numbers are NaN.
    const x = left || 0;
    const y = top || 0;
    boxes.set(view.tag, {
      x,
      y,
      width: width || 0,
      height: height || 0,
      pageX: parentX + x,
      pageY: parentY + y,
      needs: needs.get(view.tag),
    });
    const gone = offsets.get(view.tag) ?? { x: 0, y: 0 };
    for (const child of view.children) if (nodes.has(child.tag)) collect(child, parentX + x - gone.x, parentY + y - gone.y);
  }

  const rootNode = build(root);
  rootNode.calculateLayout(window.width, window.height);
  collect(root, 0, 0);
  rootNode.freeRecursive();
  return boxes;
}

/** Finds texts whose end a phone leaves out. */
export function textFaultsOf(os: PhoneSystem, view: View, { height, needs = 0 }: Box) {
  if (view.type !== 'RCTText') return [];
  const { fontWeight, fontFamily, fontSize = 14, lineHeight } = view.props;
  // Android's "Bold text" widens such a text after it has been measured.
  if (os === 'android') return fontWeight || fontFamily ? [] : [`The text "${textOf(view)}" has no weight, and may lack its last letters.`];
  // An iPhone draws no line that is higher than the rest of its box, and cuts off what stands out of a line above.
  if (height > 0 && needs > height) return [`The text "${textOf(view)}" lacks its last line.`];
  return !fontFamily && lineHeight && lineHeight < 1.1 * fontSize ? [`The line of "${textOf(view)}" is too low for an accent.`] : [];
}
