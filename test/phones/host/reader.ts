// What a phone's screen reader makes of the native views: VoiceOver by React Native's code for iOS, TalkBack by the nodes that React Native
// describes to Android.
import type { PhoneSystem } from '../../../tools/phones';
import type { Fabric } from './fabric';
import type { createTouches } from './touches';
import { flatten, isHiddenFromReader, nameOf, type View } from './views';

/** The props as the component wrote them, with the handlers. */
const writtenFor = ({ fiber }: View): Record<string, unknown> => fiber?.stateNode.canonical?.currentProps ?? {};
const hears = (view: View, handler: string) => typeof writtenFor(view)[handler] === 'function';

const isField = ({ type }: View) => type.includes('TextInput');

/** What a role is called on that system: an iPhone has no tabs, only buttons of which one is selected. */
export const heardRole = (os: PhoneSystem, role: string) => (os === 'ios' && /^(listitem|menuitem|tab)$/.test(role) ? 'button' : role);

/** VoiceOver has a word for these. All others it passes over in silence. */
const knownToIphone = ['button', 'checkbox', 'heading', 'img', 'link', 'progressbar', 'radio', 'searchbox', 'switch', 'timer'];

function faultsOnIphone(view: View) {
  const { accessible, accessibilityActions = [], accessibilityLabel, accessibilityRole, role } = view.props;
  const inner = accessible && view.type !== 'RCTText' ? flatten(view, isHiddenFromReader).slice(1) : [];
  const lost = inner.find((each) => hears(each, 'onClick') || isField(each));
  const english = accessibilityActions.find(({ label }) => !label);
  return [
    lost && `hides the control "${nameOf(lost)}" in it`,
    english && `offers the action "${english.name}" in English`,
    role && /slider|spinbutton/.test(role) && "can't be turned, because it isn't adjustable",
    role && hears(view, 'onClick') && !knownToIphone.includes(role) && "isn't called a button",
    accessibilityLabel && !accessible && [...knownToIphone, 'adjustable'].includes(accessibilityRole ?? role ?? '') && "isn't said",
  ];
}

/** React Native gives these a name of all the texts in them. */
const namedByAndroid = ['alert', 'grid', 'list', 'menu', 'radiogroup', 'tablist', 'timer', 'toolbar'];

function faultsOnAndroid({ type, props }: View) {
  const { accessible, accessibilityLabel, importantForAccessibility, role = '' } = props;
  const isGroup = type === 'RCTView' && !accessible && !/^(alert)?dialog$|^button$|^img$|^progressbar$/.test(role);
  const isSaid = importantForAccessibility !== 'no' && (accessibilityLabel || namedByAndroid.includes(role));
  return [
    isGroup && isSaid && 'is a group, but is said like one more thing',
    accessible && importantForAccessibility === 'no' && "isn't said",
    type.endsWith('ScrollView') && role && !/^(list|grid)$/.test(role) && "can't be scrolled, because it isn't called a list",
    role === 'spinbutton' && "can't be turned, because it isn't called a slider",
  ];
}

/** Finds what somebody with a screen reader can't reach or use, or hears wrongly. */
export function createReader(os: PhoneSystem) {
  /** Android calls a control disabled until it is told the opposite. */
  const disabled = new Set<number>();

  return function faultsOf(view: View) {
    const { accessibilityState: state } = view.props;
    if (state?.disabled !== undefined) disabled[state.disabled ? 'add' : 'delete'](view.tag);
    const { 'aria-current': current, 'aria-pressed': pressed } = writtenFor(view);
    const faults = [
      ...(os === 'ios' ? faultsOnIphone : faultsOnAndroid)(view),
      os === 'android' && disabled.has(view.tag) && state?.disabled === undefined && 'is still called disabled',
      Boolean(current || pressed) && !state?.selected && "isn't called the chosen one",
    ];
    return faults.flatMap((fault) =>
      fault ? [`To a screen reader, the ${view.props.role ?? view.type} "${nameOf(view)}" ${fault}.`] : [],
    );
  };
}

/** VoiceOver's gesture for Back, which goes to the innermost view around that has an answer. */
export function escape(fabric: Fabric, view: View) {
  const answering = fabric.pathTo(view).find((each) => hears(each, 'onAccessibilityEscape'));
  if (answering) fabric.send(answering, 'topAccessibilityEscape', {});
}

/** A double tap on the control that was just said. An iPhone makes it a touch if nobody takes it, whatever lies over the control's middle. */
export function doubleTap(os: PhoneSystem, fabric: Fabric, touches: ReturnType<typeof createTouches>, view: View) {
  const isAction = view.props.accessibilityActions?.some(({ name }) => name === 'activate');
  if (os === 'ios' && hears(view, 'onAccessibilityTap')) fabric.send(view, 'topAccessibilityTap', {});
  else if (os === 'android' && isAction) fabric.send(view, 'topAccessibilityAction', { actionName: 'activate' });
  else if (os === 'android' && hears(view, 'onClick')) fabric.send(view, 'topClick', {});
  else touches.tap(view, fabric.pathTo(view).at(-1));
}
