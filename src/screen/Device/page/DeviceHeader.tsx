import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { HeaderBar } from '#/common/page/HeaderBar';
import { HeaderBackButton, HeaderRightButton } from '#/common/page/HeaderButtons';
import { useIsUnreachable } from '#/core/home/unreachable';
import { useFun } from '#/core/home/useFun';
import { useText } from '#/locales/text';
import { goBack, goTo } from '#/navigation/goTo';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { usePageDevice } from './context';

type Props = {
  deviceId: string;
  title?: string;
  /** In the title's place. */
  content?: ReactNode;
  /** Without dot and settings. */
  plain: boolean;
  /** A device that is no longer there has no settings. */
  gone?: boolean;
};

export function DeviceHeader({ deviceId, title, content, plain, gone }: Props) {
  const t = useText();
  const { theme } = useTheme();
  const device = usePageDevice();
  const bedLink = useFun(device, 'bt_connect_state');
  const isUnreachable = useIsUnreachable(deviceId);
  const online = !isUnreachable && (device.pageType === 'sim_bed' ? bedLink.on : !!device.online);
  const color = device.hasBg ? theme.white : theme.textDefault;
  return (
    <HeaderBar
      left={<HeaderBackButton color={color} onPress={goBack} />}
      title={content ?? <DeviceTitle name={device.name || title} color={color} online={plain ? undefined : online} />}
    >
      {plain || gone ? null : (
        <HeaderRightButton
          text={t('setting')}
          iconName="common_setting_new"
          color={color}
          onPress={() => goTo('DeviceSetting', { deviceId })}
        />
      )}
    </HeaderBar>
  );
}

/** A device's name, and with `online` the dot that tells whether it can be reached. */
export function DeviceTitle({ name, color, online }: { name?: string; color: string; online?: boolean }) {
  const styles = useStyles();
  const t = useText();
  return (
    <View style={styles.box}>
      <Text role="heading" numberOfLines={1} style={[styles.name, { color }]}>
        {name}
      </Text>
      {online === undefined ? null : (
        <View accessible role="img" aria-label={t(online ? 'online' : 'offline')} style={[styles.dot, !online && styles.offline]} />
      )}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  box: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: size(8) },
  name: { flexShrink: 1, fontSize: size(32), fontWeight: '500' },
  dot: { width: size(16), height: size(16), borderRadius: size(8), backgroundColor: theme.onlineDot },
  offline: { backgroundColor: theme.offlineDot },
}));
