/** The props that reach the phone, styles among them. Those that the host reads have their types. */
export type Props = Record<string, unknown> & {
  text?: string;
  role?: string;
  accessible?: boolean;
  accessibilityRole?: string;
  accessibilityLabel?: string;
  accessibilityState?: { disabled?: boolean; selected?: boolean };
  accessibilityActions?: { name: string; label?: string }[];
  opacity?: number;
  fontSize?: number;
  lineHeight?: number;
  numberOfLines?: number;
  allowFontScaling?: boolean;
  maxFontSizeMultiplier?: number;
};

/** React's own node for a view. It holds the props as the component wrote them; a bare text has none. */
export type Fiber = { stateNode: { canonical?: { currentProps: { style?: unknown; source?: unknown } } } };

export type View = { tag: number; type: string; props: Props; children: View[]; fiber?: Fiber };

export const textOf = ({ type, props, children }: View): string =>
  type === 'RCTRawText' ? (props.text ?? '') : children.map(textOf).join('');

/** A phone's screen reader also leaves out what is fully transparent. */
export const isHiddenFromReader = ({ props }: View) =>
  props.accessibilityElementsHidden === true || props.importantForAccessibility === 'no-hide-descendants' || props.opacity === 0;

/** What a screen reader says for a view. */
export const nameOf = (view: View): string =>
  view.props.accessibilityLabel ??
  view.props.text ??
  view.children.map((child) => (isHiddenFromReader(child) ? '' : nameOf(child))).join('');

/** The browser's role also for a native text field, which has none, and for what an iPhone calls adjustable. */
export function roleOf({ type, props }: View) {
  if (type.includes('TextInput')) return 'textbox';
  return props.accessibilityRole === 'adjustable' ? 'slider' : props.role;
}

/** A view and its descendants, without the branches that `skip` names. */
export const flatten = (view: View, skip?: (view: View) => boolean): View[] =>
  skip?.(view) ? [] : [view, ...view.children.flatMap((child) => flatten(child, skip))];

const isTouch = /^on(StartShould|MoveShould|Responder|Touch|Pointer|Click)/;

/**
 * Whether a phone puts what a view holds into it, by the rule of React Native's `ViewShadowNode.cpp`. Most views only lay others out, which go
 * into the next one around them.
 */
export function holdsOthers({ type, props }: View) {
  const { opacity, overflow, pointerEvents, importantForAccessibility: importance } = props;
  const isPlain = (opacity ?? 1) === 1 && (overflow ?? 'visible') === 'visible' && props.display !== 'none' && !props.transform;
  const takesTouches =
    ['none', 'box-only'].includes(String(pointerEvents)) || Object.keys(props).some((name) => props[name] && isTouch.test(name));
  const isTold =
    props.accessible || props.accessibilityElementsHidden || props.accessibilityViewIsModal || (importance ?? 'auto') !== 'auto';
  return type !== 'RCTView' || props.collapsable === false || !isPlain || takesTouches || !!isTold || !!props.nativeID;
}

type ParsedGradient = { position?: { left?: unknown } };

/** Whether React Native has parsed a gradient or a shadow to nothing, or a gradient's centre to another place. */
function isMisread([first]: ParsedGradient[], css: unknown) {
  const centre = / at (\S+)px/.exec(String(css))?.[1];
  return first ? centre !== undefined && first.position?.left !== Number(centre) : (css ?? 'none') !== 'none';
}

/** Finds what a phone silently leaves out or draws otherwise: bare text, and gradients or shadows that React Native misreads. */
export function faultsOf({ type, props, children, fiber }: View) {
  const bareTexts = type.includes('Text') ? [] : children.filter((child) => child.type === 'RCTRawText');
  const misread = ['experimental_backgroundImage', 'boxShadow'].flatMap((name) => {
    const parsed = props[name];
    if (!Array.isArray(parsed)) return [];
    const style: Record<string, unknown> = Object.assign({}, ...[fiber?.stateNode.canonical?.currentProps.style].flat(Infinity));
    return isMisread(parsed, style[name]) ? [`A phone misreads the ${name} ${JSON.stringify(style[name])}.`] : [];
  });
  return [...bareTexts.map((text) => `The text "${textOf(text)}" is outside <Text>.`), ...misread];
}
