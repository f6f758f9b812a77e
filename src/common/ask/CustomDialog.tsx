import type { ReactNode } from 'react';
import { textNow } from '#/locales/text';
import { hideDialog, resultOf } from './result';
import { Sheet } from './Sheet';
import { LEAVE_IN_TURN, show } from './show';

type Close<T> = (value?: T | null) => void;

type Options<T> = {
  /** What a screen reader calls it. */
  name?: string;
  /** In design units. Without it the sheet fits its content. */
  contextHeight?: number;
  /** `close` with nothing, or with a value that counts as false, cancels. */
  renderCustomComponent: (close: Close<T>) => ReactNode;
};

/** A dialog from below whose content the caller draws. */
export const CustomDialog = {
  async show<T>({ name = textNow('hint'), contextHeight, renderCustomComponent }: Options<T>) {
    const Content = ({ close }: { close: Close<T> }) => renderCustomComponent(close);
    const { answer } = show<T | null>(
      (close) => (
        <Sheet name={name} height={contextHeight}>
          <Content close={close} />
        </Sheet>
      ),
      { slot: 'dialog', leave: LEAVE_IN_TURN, lingers: true },
    );
    return resultOf<T, null>((await answer) || null, null);
  },
  hidden: hideDialog,
};
