import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { SettingList } from '#/common/list/SettingList';
import { useText } from '#/locales/text';
import type { PanelKeyRecord } from '#/service/panel.types';
import { makeStyles } from '#/theme/theme';
import { BindingCard, type BindingGroup } from './BindingCard';
import { KeysNotLoaded } from './KeysNotLoaded';
import type { PanelBindings } from './usePanelBindings';

type Props = { face: ReactNode; panel: PanelBindings; groupsOf: (keys: PanelKeyRecord[]) => BindingGroup[] };

/** The page of every wall panel: its face, and a card for each group of bindings. */
export function BindingList({ face, panel: { keys, loading, reload }, groupsOf }: Props) {
  const styles = useStyles();
  const t = useText();
  const [first, ...others] = keys
    ? groupsOf(keys).map((group, index) => <BindingCard key={index} {...group} />)
    : [<KeysNotLoaded key="none" loading={loading} reload={reload} />];
  // In a wide window the face stands beside the cards, whose heading goes with the first of them.
  const headed = (
    <View>
      <Text role="heading" style={styles.heading}>
        {t('combined_device_bind')}
      </Text>
      {first}
    </View>
  );
  return (
    <SettingList
      onLeft={1}
      groups={[
        <View key="face" style={styles.face}>
          {face}
        </View>,
        headed,
        ...others,
      ]}
    />
  );
}

/** A key's name and bindings. */
export const keyGroup = (panel: PanelBindings, { uuid, deviceName, bindDevices }: PanelKeyRecord): Omit<BindingGroup, 'adds'> => ({
  title: deviceName,
  bindings: bindDevices,
  unbind: (binding) => panel.unbind(uuid, binding),
});

const useStyles = makeStyles((theme, size) => ({
  face: { marginTop: size(40), alignItems: 'center', gap: size(30) },
  heading: { marginTop: size(56), marginHorizontal: size(58), fontSize: size(28), color: theme.title },
}));
