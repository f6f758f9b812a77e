import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { Card } from '#/common/list/Card';
import { SwipeRow } from '#/common/list/SwipeRow';
import { useText, type TextKey } from '#/locales/text';
import type { Candidate } from '#/service/shapes';
import { makeStyles, useTheme } from '#/theme/theme';
import { DeviceWords } from '../shared/DeviceWords';

type Props = {
  title: string;
  devices: readonly Candidate[] | undefined;
  addLabel?: TextKey;
  onAdd: () => void;
  onRemove: (uuid: string) => void;
};

/** The devices of one part of a virtual device. */
export function DeviceSection({ title, devices = [], addLabel = 'add_device', onAdd, onRemove }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  return (
    <Card role="group" aria-label={title} style={styles.card}>
      <View style={styles.head}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Press aria-label={`${t(addLabel)}: ${title}`} hitSlop={size(20)} style={styles.add} onPress={() => onAdd()}>
          <AppIcon name="common_create" size={size(30)} color={theme.logo} />
          <Text style={styles.addLabel}>{t(addLabel)}</Text>
        </Press>
      </View>
      {devices.map((device) => (
        <SwipeRow
          key={device.uuid}
          name={device.name}
          right={[{ text: t('delete'), type: 'delete', onPress: () => onRemove(device.uuid) }]}
        >
          <View style={styles.row}>
            <DeviceWords device={device} />
          </View>
        </SwipeRow>
      ))}
    </Card>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: { paddingLeft: 0 },
  head: { minHeight: size(100), paddingHorizontal: size(30), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  title: { flex: 1, fontSize: size(28), fontWeight: '500', color: theme.listTextMain },
  add: { flexDirection: 'row', alignItems: 'center', gap: size(10) },
  addLabel: { fontSize: size(26), color: theme.musicTabSelectText },
  row: { minHeight: size(110), paddingHorizontal: size(30), flexDirection: 'row', alignItems: 'center', gap: size(24) },
}));
