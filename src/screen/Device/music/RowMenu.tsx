import { useRef } from 'react';
import type { View } from 'react-native';
import { menu } from '#/common/overlay/menu';
import { toast } from '#/common/overlay/toast';
import { useText } from '#/locales/text';
import { useTheme } from '#/theme/theme';
import { colors } from './colors';
import { MusicButton } from './MusicButton';

export type RowAction<Row> = {
  label: string;
  danger?: boolean;
  /** Says why it can't be done now. The menu then stays open. */
  refusal?: () => string | undefined;
  /** Gives true if the list has changed and is to be loaded again, and "gone" if it has only lost this row. */
  run: (row: Row) => unknown;
};

type Props<Row> = { row: Row; actions: readonly RowAction<Row>[] | (() => readonly RowAction<Row>[]); onDone: (result: unknown) => void };

async function refuse({ refusal }: Pick<RowAction<never>, 'refusal'>) {
  const reason = refusal?.();
  if (!reason) return;
  toast(reason);
  throw new Error(reason);
}

/** The button at a row's end with all that can be done with the row. */
export function RowMenu<Row extends { title: string }>({ row, actions, onDone }: Props<Row>) {
  const t = useText();
  const { theme } = useTheme(colors);
  const key = useRef<View>(null);
  if (Array.isArray(actions) && actions.length === 0) return null;

  async function open() {
    if (!key.current) return;
    const offered = typeof actions === 'function' ? actions() : actions;
    const chosen = await menu(
      key.current,
      offered.map((action) => ({ ...action, value: action })),
      refuse,
    );
    onDone(await chosen?.run(row));
  }
  return (
    <MusicButton
      ref={key}
      label={`${t('more')}, ${row.title}`}
      glyph="music_list_more"
      width={40}
      color={theme.moreIconColor}
      onPress={() => void open()}
    />
  );
}
