import { CommonImage } from '#/common/display/CommonImage';
import { Card } from '#/common/list/Card';
import { useDevice } from '#/core/home/useDevice';
import type { ParamsOf } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { CarrierPage } from '../../shared/CarrierPage';

/** A gateway's picture, and the way to its settings. */
export default function GroupDeviceScreen({ params: { deviceId, deviceName } }: { params: ParamsOf<'WirelessGroupDeviceScreen'> }) {
  const styles = useStyles();
  const isSlim = useDevice(deviceId).pageType === 'qel_gw';
  return (
    <CarrierPage deviceId={deviceId} deviceName={deviceName}>
      <Card style={styles.card}>
        <CommonImage name={isSlim ? 'wireless/gateway_qel_dark' : 'wireless/gateway'} style={styles.picture} />
      </Card>
    </CarrierPage>
  );
}

const useStyles = makeStyles((_, size) => ({
  card: { paddingLeft: 0, paddingVertical: size(60), alignItems: 'center' },
  picture: { width: size(320), height: size(320) },
}));
