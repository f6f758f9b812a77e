import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { menu } from '#/common/overlay/menu';
import { useText, type TextKey } from '#/locales/text';
import type { AiMode } from '#/service/aiMode';
import { makeStyles, useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { PageText } from '../../kit/PageText';
import { colors } from '../colors';
import type { Ai } from './useAiMode';

const entries: { mode: AiMode; text: TextKey; icon: GlyphName }[] = [
  { mode: 'manual', text: 'mode_manual', icon: 'mode_manual' },
  { mode: 'auto', text: 'mode_common', icon: 'mode_common' },
  { mode: 'eco', text: 'mode_eco', icon: 'mode_energy' },
  { mode: 'comfort', text: 'mode_comfort', icon: 'mode_comfort' },
  { mode: 'sleep', text: 'mode_sleep', icon: 'mode_sleep' },
];

/** All of them until the service has said which the device offers. */
const offeredBy = ({ detail }: Ai) => entries.filter(({ mode }) => !detail || mode in (detail.modes ?? {}));
const currentOf = (ai: Ai) => offeredBy(ai).find(({ mode }) => mode === ai.mode);

/** The glyph of the mode in force, in the panel's upper right corner. */
export function AiModeIcon({ ai }: { ai: Ai }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  return <AppIcon name={currentOf(ai)?.icon} size={size(40)} color={theme.white} style={styles.corner} />;
}

/** The bar along the panel's bottom edge that names the mode in force and offers the others. */
export function AiModeBar({ ai }: { ai: Ai }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const { bottom } = useScreenScale();
  const t = useText();
  const button = useRef<View>(null);
  const [open, setOpen] = useState(false);
  const current = currentOf(ai);
  const name = current ? t(current.text) : '';

  async function offer() {
    if (!button.current) return;
    const options = offeredBy(ai).map(({ mode, text }) => ({ label: t(text), value: mode }));
    setOpen(true);
    const chosen = await menu(button.current, options);
    setOpen(false);
    if (chosen) ai.choose(chosen);
  }

  return (
    <View style={[styles.bar, { paddingBottom: bottom }]}>
      <PageText units={30}>{t('mode')}</PageText>
      <Press
        ref={button}
        aria-label={`${t('select_mode')}: ${name}`}
        aria-expanded={open}
        activeOpacity={0.5}
        style={styles.button}
        onPress={offer}
      >
        <PageText units={30}>{name}</PageText>
        <AppIcon name="home_more" size={size(28)} color={theme.white} style={open && styles.turned} />
      </Press>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  corner: { position: 'absolute', top: size(30), right: size(30) },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: size(40),
    backgroundColor: theme.glass,
  },
  button: { height: size(120), flexDirection: 'row', alignItems: 'center', gap: size(8), paddingHorizontal: size(36) },
  turned: { transform: [{ rotate: '180deg' }] },
}));
