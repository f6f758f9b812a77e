import { CommonActions, useNavigation } from '@react-navigation/native';
import { ScrollView, Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { CommonImage } from '#/common/display/CommonImage';
import { BasePage } from '#/common/page/BasePage';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf, type RouteName } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { NearbyCard, NearbyDevice } from '../shared/NearbyDevice';

const DISCOVERY: RouteName = 'FindDeviceScreen';

export default function AddWirelessDeviceResult({ params }: { params: ParamsOf<'AddWirelessDeviceResult'> }) {
  const styles = useStyles();
  const t = useText();
  const navigation = useNavigation();
  const devices = Array.isArray(params.devices) ? params.devices : [];

  /** A fresh discovery screen takes the place of the last one and of all above it. The first screen stays, as the way back. */
  const addMore = () =>
    navigation.dispatch((state) => {
      const last = state.routes.map(({ name }): string => name).lastIndexOf(DISCOVERY);
      const kept = state.routes.slice(0, last < 0 ? 1 : last);
      return CommonActions.reset({ ...state, index: kept.length, routes: [...kept, { name: DISCOVERY, params: {} }] });
    });

  return (
    <BasePage headerTitle={t('ble_add_complete')} bottomSafe>
      <ScrollView contentContainerStyle={styles.list}>
        <CommonImage name="common/successs" style={styles.picture} />
        <Text style={styles.count}>{devices.length === 1 ? t('ble_add_one_tip') : t('ble_add_num_tip', { count: devices.length })}</Text>
        {devices.map(({ id, name, deviceId, rssi, iconType }) => (
          <NearbyCard key={id} aria-label={name}>
            <NearbyDevice name={name} serial={deviceId} icon={iconType} signal={{ rssi, look: 'result' }} />
          </NearbyCard>
        ))}
      </ScrollView>
      <View style={styles.buttons}>
        <Button label={t('ble_view_devices')} onPress={() => goTo('WirelessDeviceListScreen')} />
        <Button kind="quiet" label={t('ble_continue_add')} onPress={addMore} />
      </View>
    </BasePage>
  );
}

const useStyles = makeStyles((theme, size) => ({
  list: { paddingVertical: size(40) },
  picture: { width: size(288), height: size(288), alignSelf: 'center' },
  count: { margin: size(40), textAlign: 'center', fontSize: size(40), fontWeight: '500', color: theme.titleTextColor },
  buttons: { gap: size(40), paddingVertical: size(20) },
}));
