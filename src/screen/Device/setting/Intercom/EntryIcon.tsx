import { View } from 'react-native';
import { AppIcon, hasIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import type { IntercomDevice, IntercomScene } from '#/core/lan/intercom/records';
import { DeviceIconColorType, SceneIconMap } from '#/device/intercom';
import { getDeviceIcon } from '#/device/intercomEntry';
import { makeStyles, useTheme } from '#/theme/theme';

/** The picture that the panel has for a scene. */
export const SceneIcon = ({ imgId }: { imgId: IntercomScene['imgId'] }) => (
  <CommonImage name={SceneIconMap[Number(imgId)] ?? SceneIconMap[0]} style={useStyles().icon} />
);

export function DeviceGlyph({ type = '', subType }: IntercomDevice) {
  const styles = useStyles();
  const { size } = useTheme();
  const glyph = getDeviceIcon(type, subType);
  return (
    <View style={styles.icon}>
      <AppIcon name={hasIcon(glyph) ? glyph : undefined} size={size(60)} color={DeviceIconColorType[type] ?? DeviceIconColorType.light} />
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({ icon: { width: size(60), height: size(60) } }));
