import { Text } from 'react-native';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { openBLE } from '#/core/bluetooth/BLEUtil';
import { useText } from '#/locales/text';
import { os } from '#/platform/deviceInfo';
import { makeStyles } from '#/theme/theme';

/** Stands in for a search while Bluetooth is off. `onOpened` looks whether it is on now. */
export function BluetoothOff({ onOpened }: { onOpened: () => void }) {
  const t = useText();
  return (
    <CommonEmptyView type="net" btnText={t('device_on')} onPress={os === 'android' ? () => void openBLE().then(onOpened) : undefined}>
      <Text style={useStyles().text}>{t('蓝牙功能已经关闭，请在设置中打开蓝牙功能')}</Text>
    </CommonEmptyView>
  );
}

const useStyles = makeStyles((theme, size) => ({
  text: { textAlign: 'center', marginBottom: size(60), fontSize: size(28), lineHeight: size(40), color: theme.subTitleTextColor },
}));
