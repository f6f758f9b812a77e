import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';

export function SwitchButton({ on, onPress }: { on: boolean; onPress: () => void }) {
  const styles = useStyles();
  const t = useText();
  return (
    <Press role="switch" aria-label={t('power')} aria-checked={on} style={styles.key} onPress={onPress}>
      <CommonImage name={on ? 'deviceunit/switch_on' : 'deviceunit/switch_off'} style={styles.picture} />
    </Press>
  );
}

type ArrowProps = { back?: boolean; /** In design units. */ glyphSize: number; color: string; disabled?: boolean; onPress: () => void };

export function ArrowButton({ back, glyphSize, color, disabled, onPress }: ArrowProps) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  return (
    <Press aria-label={t(back ? 'prev_page' : 'next_page')} activeOpacity={0.5} disabled={disabled} style={styles.key} onPress={onPress}>
      <AppIcon name="common_next" size={size(glyphSize)} color={color} style={back && styles.turned} />
    </Press>
  );
}

const useStyles = makeStyles((_, size) => ({
  key: { width: size(88), height: size(100), alignItems: 'center', justifyContent: 'center' },
  picture: { width: size(60), height: size(60) },
  turned: { transform: [{ rotate: '180deg' }] },
}));
