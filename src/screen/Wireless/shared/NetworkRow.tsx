import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { useText } from '#/locales/text';
import type { WirelessNet } from '#/service/wireless';
import { makeStyles, useTheme } from '#/theme/theme';

type Props = {
  network: WirelessNet;
  /** With `onPress`: it is one of several to choose from. */
  chosen?: boolean;
  onPress?: () => void;
  /** Stands at the end. */
  children?: ReactNode;
};

/** A Thread network with its gateway. */
export function NetworkRow({ network: { name, hostId, hostName }, chosen = false, onPress, children }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const content = (
    <>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <View style={styles.gateway}>
          <View style={[styles.dot, hostId ? styles.lit : null]} />
          <Text numberOfLines={1} style={styles.detail}>
            {hostId ? [hostName, hostId].filter(Boolean).join(' | ') : t('no_gateway')}
          </Text>
        </View>
      </View>
      {children}
      {chosen ? <AppIcon name="home_select" size={size(40)} color={theme.logo} /> : null}
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Press role="radio" aria-checked={chosen} style={styles.row} onPress={() => onPress()}>
      {content}
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { minHeight: size(140), paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  texts: { flex: 1, gap: size(8) },
  name: { fontSize: size(28), fontWeight: '500', color: theme.listTextMain },
  gateway: { flexDirection: 'row', alignItems: 'center', gap: size(12) },
  dot: { width: size(12), height: size(12), borderRadius: size(6), backgroundColor: theme.text9 },
  lit: { backgroundColor: theme.logo },
  detail: { flex: 1, fontSize: size(24), color: theme.subTitleTextColor },
}));
