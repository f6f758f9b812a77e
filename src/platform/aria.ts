// Screens say in the browser's words what a thing is: `role` and `aria-...`. React Native passes them on, but VoiceOver and TalkBack make
// something else of some. Here each component gets what a phone's screen reader needs, so that no screen has to know.
import { createElement, isValidElement, use, useEffect, useRef, type ReactNode } from 'react';
import {
  AccessibilityInfo,
  Platform,
  type AccessibilityActionEvent,
  type PressableProps,
  type TextProps,
  type ViewProps,
} from 'react-native';
import { Covered } from './covered';
import { replaceComponent } from './replaceComponent';

const isIphone = Platform.OS === 'ios';

const turned = ['slider', 'spinbutton'];
/** With a name a screen reader says these as one, whatever is drawn in them. */
const things = ['button', 'img', 'progressbar'];
const dialogs = ['dialog', 'alertdialog'];

const ignore = () => {};
const activation = { nativeEvent: { actionName: 'activate' } } as AccessibilityActionEvent;

function forIphone(props: ViewProps): ViewProps {
  const { role = '', 'aria-label': name, accessibilityActions: actions, onAccessibilityAction: act } = props;
  const isTurned = turned.includes(role);
  if (isTurned || actions?.some((action) => action.name === 'activate')) {
    // The system's own actions need no entry: it would be read out in English. A double tap that nobody takes becomes a touch in the
    // middle, which would set a slider to half.
    const own = { accessibilityActions: undefined, onAccessibilityTap: isTurned ? ignore : () => act?.(activation) };
    return { ...props, ...own, ...(isTurned && { role: undefined, accessibilityRole: 'adjustable' }) };
  }
  return name && things.includes(role) ? { accessible: true, ...props } : props;
}

function forAndroid(props: ViewProps): ViewProps {
  const { role = '', 'aria-label': name, accessible } = props;
  if (role === 'spinbutton') return { ...props, role: 'slider' };
  if (accessible || !(role || name) || dialogs.includes(role) || (name && things.includes(role))) return props;
  // TalkBack would stop at a group, and say its name or all its texts before it comes to them.
  return { importantForAccessibility: 'no', ...props };
}

const translate = isIphone ? forIphone : forAndroid;
/** What a browser takes for granted. */
const percentage = { 'aria-valuemin': 0, 'aria-valuemax': 100 };

replaceComponent<ViewProps>('View', (draw) => (props) => {
  'use no memo';
  return draw(translate(props.role === 'progressbar' ? { ...percentage, ...props } : props));
});

// TalkBack scrolls only what has kept the role of a list.
if (!isIphone)
  replaceComponent<ViewProps>('ScrollView', (draw) => (props) => {
    'use no memo';
    return draw(props.role ? { ...props, role: undefined } : props);
  });

/** VoiceOver has no word for these, so they are buttons. */
const unnamed = ['listitem', 'menuitem', 'tab'];

replaceComponent<PressableProps>('Pressable', (draw) => (props) => {
  const { role, disabled, onPress } = props;
  const { 'aria-current': current, 'aria-pressed': pressed } = props as { 'aria-current'?: boolean; 'aria-pressed'?: boolean };
  return draw({
    // React Native knows only `aria-selected`. And Android goes on calling a control disabled until it is set to the opposite.
    accessibilityState: { selected: current ?? pressed, disabled: false },
    ...props,
    // Otherwise VoiceOver's double tap presses whatever lies over the control's middle, such as a menu over the "Cancel" around it.
    ...(isIphone && {
      role: !role || unnamed.includes(role) ? 'button' : role,
      onAccessibilityTap: disabled ? ignore : (onPress as (() => void) | undefined),
    }),
  });
});

const wordsOf = (node: ReactNode): string => {
  if (Array.isArray(node)) return node.map(wordsOf).join('');
  if (isValidElement<{ children?: ReactNode }>(node)) return wordsOf(node.props.children);
  return typeof node === 'string' || typeof node === 'number' ? String(node) : '';
};

/** Has the words in it said when they change, unless another screen covers them. */
function Live({ words, children }: { words: string; children?: ReactNode }) {
  const last = useRef(words);
  const covered = use(Covered);
  useEffect(() => {
    if (words && words !== last.current && !covered) AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true });
    last.current = words;
  }, [words, covered]);
  return children;
}

// React Native supports `aria-live` only on Android, and there only for views.
replaceComponent<TextProps>('Text', (draw) => (props) => {
  'use no memo';
  const text = draw(props);
  return props['aria-live'] || props.role === 'status' ? createElement(Live, { words: wordsOf(props.children) }, text) : text;
});
