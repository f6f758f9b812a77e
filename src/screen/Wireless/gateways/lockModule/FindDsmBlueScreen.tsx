import { FlatList, Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { AppIcon } from '#/common/display/AppIcon';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { makeStyles, useTheme } from '#/theme/theme';
import { BluetoothOff } from '../../shared/BluetoothOff';
import { NearbyCard, NearbyDevice } from '../../shared/NearbyDevice';
import { pairKeys } from '../../shared/procedure/sendWifi';
import type { ScanEntry } from '../../shared/scanList';
import { SearchingLine } from '../../shared/SearchingLine';
import { useBleScan } from '../../shared/useBleScan';
import { useNearbyRecord } from '../../shared/useNearbyRecord';
import { useNoLink } from '../../shared/useNoLink';

/** Lists the lock modules on the air, to exchange keys with one or to tell it the Wi-Fi. */
export default function FindDsmBlueScreen({ params: { configType } }: { params: ParamsOf<'FindDsmBlueScreen'> }) {
  const styles = useStyles();
  const t = useText();
  const leave = useLeave();
  const oneAtATime = useOneAtATime();
  const { entries, isOff, checkAdapter } = useBleScan();
  useNoLink();

  async function choose(name: string) {
    if (configType === 'wifi') goTo('WifiConnectScreen', { sn: name });
    else if (await pairKeys(name)) leave();
  }

  return (
    <BasePage headerTitle={t('搜索设备')}>
      {isOff ? (
        <BluetoothOff onOpened={checkAdapter} />
      ) : (
        <FlatList
          data={entries}
          keyExtractor={({ name }) => name}
          renderItem={({ item }) => <FindDsmDeviceItem entry={item} onPress={() => oneAtATime(() => choose(item.name))} />}
          ListHeaderComponent={<SearchingLine hasFound={entries.length > 0} />}
          contentContainerStyle={styles.list}
        />
      )}
    </BasePage>
  );
}

function FindDsmDeviceItem({ entry: { name, rssi }, onPress }: { entry: ScanEntry; onPress: () => void }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const { serial, isKnown, record } = useNearbyRecord(name);
  if (!record) return null;
  const press = () => (isKnown ? onPress() : toast(t('unknownDeviceCannotAccessNetwork')));
  return (
    <NearbyCard>
      <Press aria-label={record.name} style={styles.row} onPress={press}>
        <NearbyDevice name={record.name} serial={record.uuid ?? serial} icon={record.iconIndex} signal={{ rssi, look: 'discovery' }} />
        <Text style={styles.pair}>{t('pair')}</Text>
        {record.needReset || record.canAccess ? <AppIcon name="common_next" size={size(30)} color={theme.listTextRightIcon} /> : null}
      </Press>
    </NearbyCard>
  );
}

const useStyles = makeStyles((theme, size) => ({
  list: { width: '100%', maxWidth: size(1000), alignSelf: 'center', paddingBottom: size(40) },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: size(12) },
  pair: { fontSize: size(26), fontWeight: '500', color: theme.musicTabSelectText },
}));
