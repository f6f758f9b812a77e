import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { SettingCard, type Absent } from '#/common/list/SettingList';
import { kindText } from '#/device/wallPanel/bindings';
import { useText, type TextKey } from '#/locales/text';
import type { PanelBinding } from '#/service/panel.types';
import { makeStyles, useTheme } from '#/theme/theme';
import { headingRow } from '../../setting/kit/rows';
import { BindItem, type BindPlace } from './BindItem';

export type BindingGroup = {
  title?: string;
  /** Makes the title a button. */
  onOpen?: () => void;
  bindings?: readonly PanelBinding[];
  unbind: (binding: PanelBinding) => unknown;
  adds: readonly ({ label: TextKey; onPress: () => unknown } | Absent)[];
};

type Props = BindingGroup & { place?: BindPlace; /** Stands in for the rows while there are none. */ emptyText?: string };

/** A key or one of its actions: its name, the bound devices, and the buttons that bind more. */
export function BindingCard({ title = '', onOpen, bindings = [], unbind, adds, place = 'page', emptyText }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const items = bindings.map((binding) => (
    <BindItem key={`${binding.uuid} ${kindText(binding)}`} binding={binding} place={place} unBind={() => void unbind(binding)} />
  ));
  const buttons = (
    <View key="adds" style={styles.adds}>
      {adds.map((add) =>
        add ? (
          <Press key={add.label} style={styles.add} onPress={() => void add.onPress()}>
            <AppIcon name="common_add_new" size={size(32)} color={theme.logo} />
            <Text style={styles.addText}>{t(add.label)}</Text>
          </Press>
        ) : null,
      )}
    </View>
  );
  const empty = items.length === 0 && !!emptyText && { title: emptyText, titleStyle: styles.empty };
  return (
    <View role="group" aria-label={title}>
      <SettingCard rows={[{ ...headingRow(title), onPress: onOpen }, ...items, empty, buttons]} />
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  adds: { paddingRight: size(30), flexDirection: 'row', flexWrap: 'wrap', columnGap: size(40) },
  add: { minHeight: size(100), maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: size(10) },
  addText: { flexShrink: 1, fontSize: size(26), color: theme.musicTabSelectText },
  empty: { color: theme.listTextSub },
}));
