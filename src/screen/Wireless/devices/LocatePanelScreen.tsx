import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { PageBody } from '#/common/page/PageBody';
import { addListener } from '#/core/events/bus';
import type { BusEvents } from '#/core/events/events';
import { getDeviceCacheByDeviceId } from '#/core/home/devices';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { push } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { ScanSpinner } from '../shared/ScanSpinner';

const deviceOf = async (deviceId: string | undefined) =>
  deviceId
    ? (getDeviceCacheByDeviceId(deviceId) ?? (await ServiceApi.getDeviceDetail({ deviceId }, { loading: false }).catch(() => undefined)))
    : undefined;

/** Opens the page of a wall panel. False for any other device. */
function openPanel({ uuid: deviceId, name, pageType = '', wirelessTag }: DeviceRecord) {
  const params = { deviceId, deviceName: name, showAddress: true };
  if (/^panel_knob_\d+$/.test(pageType)) push('RotatePanelScreen', params);
  else if (/^panel(_\d+){3}$/.test(pageType) || (/^panel(_\d+){2}$/.test(pageType) && wirelessTag === 1))
    push('WirelessPanelScreen', params);
  else if (/^panel(_\d+){2}$/.test(pageType)) push('DeviceDetail', { title: name, deviceId });
  else return false;
  return true;
}

/** Waits for a press on a wall panel's key, and opens that panel. */
export default function LocatePanelScreen() {
  const styles = useStyles();
  const t = useText();
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!isFocused) return undefined;
    const listener = addListener('deviceFunChange', (change) => void onReport(change));
    let isWaiting = true;

    function stop() {
      isWaiting = false;
      listener.remove();
    }
    async function onReport({ deviceId, funs }: BusEvents['deviceFunChange']) {
      if (!('click' in funs)) return;
      const key = await deviceOf(deviceId);
      const panel = await deviceOf(key?.parentId);
      if (isWaiting && panel && openPanel(panel)) stop();
    }
    return stop;
  }, [isFocused]);

  return (
    <PageBody>
      <View style={styles.page}>
        <ScanSpinner large />
        <Text style={styles.title}>{t('please_press_the_button')}</Text>
        <Text style={styles.text}>{t('receiving')}</Text>
      </View>
    </PageBody>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { paddingTop: size(160), paddingHorizontal: size(56), alignItems: 'center' },
  title: { marginTop: size(60), textAlign: 'center', fontSize: size(32), fontWeight: '500', color: theme.titleTextColor },
  text: { marginTop: size(16), fontSize: size(26), color: theme.subTitleTextColor },
}));
