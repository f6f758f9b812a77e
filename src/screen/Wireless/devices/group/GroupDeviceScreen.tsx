import { CommonImage } from '#/common/display/CommonImage';
import { Card } from '#/common/list/Card';
import { BasePage } from '#/common/page/BasePage';
import { useDevice } from '#/core/home/useDevice';
import { useText } from '#/locales/text';
import { push, type ParamsOf } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';

/** A gateway's picture, and the way to its settings. */
export default function GroupDeviceScreen({ params: { deviceId, deviceName } }: { params: ParamsOf<'WirelessGroupDeviceScreen'> }) {
  const styles = useStyles();
  const t = useText();
  const { name, pageType } = useDevice(deviceId);
  const isSlim = pageType === 'qel_gw';
  const settings = { text: t('setting'), iconName: 'common_setting_new', onPress: () => push('DeviceSetting', { deviceId }) } as const;
  return (
    <BasePage showLightBg headerTitle={deviceName || name} headerRight={[settings]}>
      <Card style={styles.card}>
        <CommonImage name={isSlim ? 'wireless/gateway_qel_dark' : 'wireless/gateway'} style={styles.picture} />
      </Card>
    </BasePage>
  );
}

const useStyles = makeStyles((_, size) => ({
  card: { paddingLeft: 0, paddingVertical: size(60), alignItems: 'center' },
  picture: { width: size(320), height: size(320) },
}));
