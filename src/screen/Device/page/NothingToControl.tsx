import { View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { halo } from '#/common/display/halo';
import { useDeviceFunValMap } from '#/core/home/values';
import { kindOf } from '#/device/kinds';
import { tileState } from '#/device/tileState';
import { DeviceUnitImg } from '#/img/devices';
import { useText } from '#/locales/text';
import { makeStyles, useLook } from '#/theme/theme';
import { Gap, PanelColumn, Stage } from '../panel/kit/PanelColumn';
import { PageText } from '../panel/kit/PageText';
import { signOf } from '../tile/sign';
import { colors } from './colors';
import { usePageDevice } from './context';

/** The control tab of a device without a panel, such as a gateway: its picture, and whether it is online. */
export function NothingToControl() {
  const styles = useStyles();
  const t = useText();
  const { online } = usePageDevice();
  return (
    <PanelColumn>
      <Gap weight={2} />
      <Stage>
        <Sign />
      </Stage>
      <PageText units={36} aria-live="polite" style={styles.state}>
        {t(online ? 'online' : 'offline')}
      </PageText>
      <PageText style={styles.words}>{t('nothing_to_control_here')}</PageText>
      <Gap weight={3} />
    </PanelColumn>
  );
}

function Sign() {
  const styles = useStyles();
  const t = useText();
  const { theme, scheme, size } = useLook(colors);
  const device = usePageDevice();
  const { on, color } = tileState(device, useDeviceFunValMap(device.uuid), t);
  const sign = signOf(device, on, scheme);
  const light = color ?? kindOf(device.pageType).look.trueColor ?? theme.logo;
  return (
    <View style={styles.frame}>
      {device.online ? <View style={[styles.halo, halo(light), { opacity: scheme === 'dark' ? 0.2 : 0.15 }]} /> : null}
      {'picture' in sign ? (
        <CommonImage name={sign.picture && DeviceUnitImg[sign.picture]} style={[styles.frame, !device.online && styles.resting]} />
      ) : (
        <AppIcon name={sign.glyph} size={size(200)} color={device.online ? light : theme.iconFalseColor} />
      )}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  frame: { width: size(240), height: size(240), alignItems: 'center', justifyContent: 'center' },
  resting: { opacity: 0.5 },
  halo: { position: 'absolute', top: -size(180), left: -size(180), width: size(600), height: size(600), pointerEvents: 'none' },
  state: { marginTop: size(50), fontWeight: '500' },
  words: { marginTop: size(12), marginHorizontal: size(56), color: theme.listTextSub },
}));
