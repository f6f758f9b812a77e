import { Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { useText } from '#/locales/text';
import type { HostDetailInfo } from '#/service/host';
import { makeStyles } from '#/theme/theme';
import { colors } from '../../shared/colors';

/** The gateway's picture, its name and role, and whether it is online. */
export function GatewayHead({ name, detail, isSlim }: { name: string; detail: HostDetailInfo; isSlim: boolean }) {
  const styles = useStyles();
  const t = useText();
  const { gatewayRole: role, onlineStatus } = detail;
  const isOnline = onlineStatus === 1;
  return (
    <View style={styles.head}>
      <CommonImage name={isSlim ? 'wireless/qel_gw' : 'wireless/gateway'} style={styles.picture} />
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {role === 1 || role === 2 ? (
          <Text style={[styles.role, role === 2 && styles.sub]}>{t(role === 1 ? 'main_gateway' : 'sub_gateway')}</Text>
        ) : null}
      </View>
      <View style={styles.line}>
        <View style={[styles.dot, isOnline && styles.online]} />
        <Text style={styles.state}>{t(isOnline ? 'device_online' : 'device_offline')}</Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  head: { paddingTop: size(20), paddingHorizontal: size(56), alignItems: 'center', gap: size(14) },
  picture: { width: size(260), height: size(260) },
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: size(14) },
  name: { flexShrink: 1, fontSize: size(34), fontWeight: '500', color: theme.titleTextColor },
  role: {
    paddingHorizontal: size(14),
    paddingVertical: size(4),
    overflow: 'hidden',
    borderRadius: size(12),
    fontSize: size(20),
    color: theme.categoryRunOn,
    backgroundColor: theme.mainRoleTint,
  },
  sub: { color: theme.blueText, backgroundColor: theme.subRoleTint },
  dot: { width: size(14), height: size(14), borderRadius: size(7), backgroundColor: theme.signalWeak },
  online: { backgroundColor: theme.signalGood },
  state: { fontSize: size(24), color: theme.subTitleTextColor },
}));
