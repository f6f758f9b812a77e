import type { ReactNode } from 'react';
import { BasePage } from '#/common/page/BasePage';
import { LoadFailed } from '#/common/page/LoadFailed';
import { useText } from '#/locales/text';
import { useTheme } from '#/theme/theme';
import { HomeRow } from './HomeRow';
import type { WidgetHome } from './homes';
import type { EditorHome } from './useEditorHome';

type Props = {
  title: string;
  editor: EditorHome;
  /** Only changes the colour of "Save": a press still says what is missing. */
  saveDimmed?: boolean;
  bottomSafe?: boolean;
  onHome: (home: WidgetHome) => void;
  onSave: () => void;
  onLeave: () => void;
  children?: ReactNode;
};

/** The frame of both editors: the header, and the home whose devices and scenes are offered. */
export function EditorPage({ title, editor, saveDimmed, bottomSafe, onHome, onSave, onLeave, children }: Props) {
  const t = useText();
  const { theme } = useTheme();
  const { home, homes, failed, reload } = editor;
  const save = { text: t('save'), color: saveDimmed ? theme.text9 : theme.categoryRunOn, onPress: onSave };
  return (
    <BasePage headerTitle={title} headerLeftPress={onLeave} headerRight={[save]} bottomSafe={bottomSafe}>
      {homes || failed ? <HomeRow home={home} homes={homes ?? []} onChange={onHome} /> : null}
      {failed ? <LoadFailed retry={reload} /> : homes ? children : null}
    </BasePage>
  );
}
