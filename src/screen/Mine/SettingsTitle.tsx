import { useRef } from 'react';
import { Pressable, Text, View } from 'react-native';
import { toast } from '#/common/overlay/toast';
import { switchService } from '#/core/account/member';
import { useIsTest } from '#/core/account/session';
import { useCloudConnected } from '#/core/channel/cloud';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { colors } from './colors';

const TAPS = 11;
const LONGEST_GAP = 2000;

/** The title, with a dot for the push channel. Eleven quick taps on it change between the production and the test service. */
export function SettingsTitle() {
  const styles = useStyles();
  const t = useText();
  const isTest = useIsTest();
  const isConnected = useCloudConnected();
  const taps = useRef({ count: 0, at: 0 });

  function tap() {
    const at = performance.now();
    const count = at - taps.current.at < LONGEST_GAP ? taps.current.count + 1 : 1;
    taps.current = { count, at };
    if (count !== TAPS) return;
    toast(t(isTest ? '已经切换到正式服,即将跳转到登录页' : '已经切换到测试服,即将跳转到登录页'), 'center');
    void switchService();
  }

  return (
    <Pressable accessible={false} tabIndex={-1} style={styles.target} onPress={tap}>
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {t(isTest ? 'setting_test' : 'setting')}
      </Text>
      <View
        accessible
        role="img"
        aria-label={t(isConnected ? 'connected' : 'not_connected')}
        style={[styles.dot, isConnected && styles.connected]}
      />
    </Pressable>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  target: {
    flexShrink: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(12),
    cursor: 'auto',
    outlineWidth: 0,
  },
  title: { flexShrink: 1, fontSize: size(30), fontWeight: '500', color: theme.titleTextColor, userSelect: 'none' },
  dot: { width: size(16), height: size(16), borderRadius: size(8), backgroundColor: theme.disconnected },
  connected: { backgroundColor: theme.connected },
}));
