import { useReducer, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { textNow } from '#/locales/text';
import { TextSheet, type TextQuestion } from './askText';
import { Confirm, type Question } from './confirm';
import { resultOf } from './result';
import { Sheet } from './Sheet';
import { hasHost, show } from './show';

export type PopupControls<T> = {
  /** Null cancels; anything else is the answer. */
  close: (content: T | null) => void;
  /** Builds the content again, after something that it reads has changed. */
  refresh: () => void;
  setHidden: (hidden: boolean) => void;
};

type Options<T> = {
  /** What a screen reader calls it. */
  name?: string;
  /** In design units. Without it the pop-up fits its content. */
  contextHeight?: number;
  renderContent: (controls: PopupControls<T>) => ReactNode;
  closeOnBackdropPress?: boolean;
  panelStyle?: StyleProp<ViewStyle>;
};

type Steering<T> = Omit<PopupControls<T>, 'refresh'>;

const corners = { borderTopLeftRadius: 24, borderTopRightRadius: 24 };

/** Oldest first, each until it has left. */
const popups = new Set<{ close: () => void; hidden: boolean }>();

async function stack<T>(draw: (steering: Steering<T>) => ReactNode) {
  if (!hasHost()) return resultOf<T, null>(null, null);
  const popup = { close: () => layer.close(), hidden: false };
  function setHidden(hidden: boolean) {
    popup.hidden = hidden;
    layer.setHidden(hidden);
  }
  const layer = show<T | null>((close) => draw({ close, setHidden }), { lingers: true, onGone: () => popups.delete(popup) });
  popups.add(popup);
  return resultOf<T, null>(await layer.answer, null);
}

/** Sheets that lie on each other, where dialogs take each other's place. Each answers when it has left. */
export const Popup = {
  show: <T,>({ name = textNow('hint'), contextHeight, renderContent, closeOnBackdropPress, panelStyle }: Options<T>) =>
    stack<T>((steering) => (
      <Sheet name={name} height={contextHeight} closeOnBackdrop={closeOnBackdropPress} style={[corners, panelStyle]}>
        <Content render={renderContent} steering={steering} />
      </Sheet>
    )),
  showInput: (question: TextQuestion) =>
    stack<string>(({ close }) => <TextSheet {...question} closeOnBackdrop onAnswer={(text) => close(text ?? null)} />),
  showConfirm: ({ closeOnBackdropPress = true, ...question }: Question & { closeOnBackdropPress?: boolean }) =>
    stack<string>(({ close }) => (
      <Confirm {...question} closeOnBackdrop={closeOnBackdropPress} onAnswer={(yes) => close(yes ? '' : null)} />
    )),
  dismiss: () =>
    [...popups]
      .filter(({ hidden }) => !hidden)
      .at(-1)
      ?.close(),
  dismissAll: () => popups.forEach(({ close }) => close()),
};

function Content<T>({ render, steering }: { render: Options<T>['renderContent']; steering: Steering<T> }) {
  // `render` reads what React can't see, so nothing of it may be remembered.
  'use no memo';
  const [, refresh] = useReducer((count: number) => count + 1, 0);
  return render({ ...steering, refresh });
}
