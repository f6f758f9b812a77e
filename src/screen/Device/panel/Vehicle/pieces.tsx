import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import type { CarProps } from './useCar';

type Props = { icon: GlyphName; label: string; lit: boolean; onPress: () => void };

/** A command over its name. */
export function CarButton({ icon, label, lit, onPress }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  return (
    <Press activeOpacity={0.5} style={styles.key} onPress={() => onPress()}>
      <AppIcon name={icon} size={size(64)} color={lit ? theme.textDefault : theme.text6} />
      <Text style={[styles.label, !lit && styles.resting]}>{label}</Text>
    </Press>
  );
}

/** Opens all windows a little, or closes them. */
export function WindowButton({ uuid, state: { windowOpen = false }, command }: CarProps) {
  const t = useText();
  const status = !windowOpen;
  return (
    <CarButton
      icon="tesla_improve_air"
      label={t(windowOpen ? 'move_close' : 'ventilate')}
      lit={windowOpen}
      onPress={() => command(() => ServiceApi.controlWindow({ uuid, status }), { windowOpen: status })}
    />
  );
}

export const ButtonLine = ({ children }: { children: ReactNode }) => <View style={useStyles().line}>{children}</View>;

const useStyles = makeStyles((theme, size) => ({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly', width: size(694), maxWidth: '100%' },
  key: { minWidth: size(150), alignItems: 'center', gap: size(12), padding: size(10) },
  label: { textAlign: 'center', fontSize: size(24), color: theme.textDefault },
  resting: { color: theme.text6 },
}));
