import { ScrollView, Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { BasePage } from '#/common/page/BasePage';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { PairingCard } from './PairingCard';
import { usePairing } from './usePairing';

const sections = [['pairing'], ['pending', 'ble_pair_wait'], ['failed', 'ble_pair_fail'], ['success', 'ble_pair_success']] as const;

export default function AddWirelessDeviceScreen({ params }: { params: ParamsOf<'AddWirelessDeviceScreen'> }) {
  const styles = useStyles();
  const t = useText();
  const { items, isRunning, cancel, retry } = usePairing(params);
  const itemsThatAre = (status: (typeof sections)[number][0]) => items?.filter(({ state }) => state.status === status) ?? [];

  function finish() {
    cancel();
    const devices = itemsThatAre('success').map(({ id, name, sn, rssi, iconType }) => ({ id, name, deviceId: sn, rssi, iconType }));
    if (devices.length > 0) goTo('AddWirelessDeviceResult', { devices });
    else goTo('WirelessDeviceListScreen');
  }

  return (
    <BasePage headerTitle={t('add_device')} bottomSafe>
      <ScrollView contentContainerStyle={styles.list}>
        {items ? null : <CommonListLoading />}
        {sections.map(([status, title]) => (
          <View key={status}>
            {title && itemsThatAre(status).length > 0 ? (
              <Text role="heading" style={styles.title}>
                {t(title)}
              </Text>
            ) : null}
            {itemsThatAre(status).map((item) => (
              <PairingCard key={item.id} item={item} onRetry={() => retry(item)} />
            ))}
          </View>
        ))}
      </ScrollView>
      <Button kind={isRunning ? 'quiet' : 'main'} label={t(isRunning ? 'ble_pair_cancel' : 'ok1')} style={styles.button} onPress={finish} />
    </BasePage>
  );
}

const useStyles = makeStyles((theme, size) => ({
  list: { flexGrow: 1, paddingBottom: size(30) },
  title: { marginTop: size(40), marginHorizontal: size(58), fontSize: size(24), color: theme.subTitleTextColor },
  button: { marginVertical: size(18) },
}));
