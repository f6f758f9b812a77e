import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';

/** Switches the family broadcast. While that is on, its arrow opens the choice of devices. */
export function BroadcastPill({ on, onChange, onChoose }: { on: boolean; onChange: (on: boolean) => void; onChoose: () => void }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme(colors);
  const color = on ? theme.text3 : theme.listTextSub;
  return (
    <View style={[styles.pill, { backgroundColor: on ? theme.broadcastOn : theme.broadcastOff }]}>
      <Press role="switch" aria-checked={on} aria-label={t('home_broadcast')} style={styles.face} onPress={() => onChange(!on)}>
        <AppIcon name="family_voice" size={size(50)} color={theme.broadcastGlyph} />
        <Text style={[styles.label, { color }]}>{t('home_broadcast')}</Text>
        <AppIcon name="common_down" size={size(40)} color={color} />
      </Press>
      {on ? <Press aria-label={t('voice_device')} style={styles.arrow} onPress={onChoose} /> : null}
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  pill: { position: 'absolute', bottom: size(520), minWidth: size(324), alignSelf: 'center', borderRadius: size(50) },
  face: {
    height: size(100),
    paddingLeft: size(30),
    paddingRight: size(24),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: size(14),
  },
  label: { fontSize: size(28) },
  arrow: { position: 'absolute', top: 0, right: 0, bottom: 0, width: size(88) },
}));
