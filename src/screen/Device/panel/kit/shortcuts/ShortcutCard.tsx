import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, hasIcon } from '#/common/display/AppIcon';
import { FittingText } from '#/common/display/FittingText';
import { SceneIcon } from '#/common/display/icons';
import { useFun } from '#/core/home/useFun';
import { isPowerButton, SCENE_BUTTON, type ShortcutRules } from '#/device/remoteShortcuts';
import { useText } from '#/locales/text';
import type { SelfButton } from '#/service/panel.types';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../../page/context';
import { colors } from '../keys/colors';

type Props = {
  rules: ShortcutRules;
  /** Without one it is an empty place, or with `onPress` the one to add at. */
  button?: SelfButton;
  onPress?: () => void;
  onLongPress?: () => void;
};

export function ShortcutCard({ rules, button, onPress, onLongPress }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const t = useText();
  const power = useFun(usePageDevice(), 'switch');

  if (!button) {
    if (!onPress) return <View style={styles.card} />;
    return (
      <Press aria-label={t('add')} style={styles.card} onPress={onPress}>
        <AppIcon name="common_add" size={size(60)} color={theme.listTextRightIcon} />
      </Press>
    );
  }

  const { btnName, btnType, iconIndex } = button;
  const isPower = isPowerButton(button);
  const label = isPower && rules === 'player' ? t(power.on ? 'shutdown' : 'power_on') : btnName;
  const powerInk = power.on ? theme.switchedOn : theme.logo;
  const ink = isPower && power.present ? powerInk : theme.keyGlyph;
  return (
    <Press aria-label={label} style={styles.card} onPress={onPress} onLongPress={onLongPress}>
      {btnType === SCENE_BUTTON ? (
        <SceneIcon name={iconIndex} />
      ) : (
        <AppIcon name={iconIndex && hasIcon(iconIndex) ? iconIndex : undefined} size={size(60)} color={ink} />
      )}
      {label ? <FittingText style={styles.name}>{label}</FittingText> : null}
    </Press>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  card: {
    flex: 1,
    height: size(134),
    alignItems: 'center',
    justifyContent: 'center',
    gap: size(2),
    paddingHorizontal: size(6),
    borderRadius: size(20),
    backgroundColor: theme.listCard,
    boxShadow: theme.cardShadow,
  },
  name: { fontSize: size(22), color: theme.keyGlyph },
}));
