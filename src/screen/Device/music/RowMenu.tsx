import { useRef } from 'react';
import type { View } from 'react-native';
import { menu } from '#/common/ask/menu';
import { useText } from '#/locales/text';
import { useLook } from '#/theme/theme';
import { colors } from './colors';
import { MusicKey } from './MusicKey';

export type RowAction<Row> = { label: string; danger?: boolean; run: (row: Row) => unknown };

/** The key at a row's end with all that can be done with the row: `renderEnd={(row) => <RowMenu row={row} actions={actions} />}`. */
export function RowMenu<Row extends { title: string }>({ row, actions }: { row: Row; actions: readonly RowAction<Row>[] }) {
  const t = useText();
  const { theme } = useLook(colors);
  const key = useRef<View>(null);
  if (actions.length === 0) return null;

  async function open() {
    if (!key.current) return;
    const run = await menu(
      key.current,
      actions.map((action) => ({ ...action, value: action.run })),
    );
    await run?.(row);
  }
  return (
    <MusicKey
      ref={key}
      label={`${t('more')}, ${row.title}`}
      glyph="music_list_more"
      width={40}
      color={theme.moreIconColor}
      onPress={() => void open()}
    />
  );
}
