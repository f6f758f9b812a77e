import { useLayoutEffect, useRef } from 'react';
import { Text, View } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { isStrayDoubleTap } from '#/common/overlay/doubleTap';
import { Press } from '#/common/button/Press';
import { makeStyles, useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';

export type RunButton = {
  icon: GlyphName;
  label: string;
  /** The disc is mint: what it stands for is on, or it is the button to press next. */
  lit?: boolean;
  /** Looks disabled and still takes taps, so that it can say why it refuses. */
  dimmed?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

/** The bar at the foot of an appliance's page that switches, starts and stops it. Buttons that are `false` are left out. */
export function RunBar({ buttons }: { buttons: readonly (RunButton | false)[] }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const { bottom } = useScreenScale();
  const shownAt = useRef(0);
  const labels = buttons.map((key) => key && key.label).join();
  useLayoutEffect(() => void (shownAt.current = Date.now()), [labels]);
  return (
    <View role="toolbar" style={[styles.bar, { paddingBottom: bottom }]}>
      {buttons
        .filter((key) => key !== false)
        .map(({ icon, label, lit, dimmed, disabled = false, onPress }, index) => (
          <Press
            key={index}
            disabled={disabled}
            style={[styles.key, index > 0 && styles.divided, (dimmed || disabled) && styles.dimmed]}
            onPress={() => isStrayDoubleTap(shownAt.current) || onPress()}
          >
            <View style={[styles.disc, lit && styles.lit]}>
              <AppIcon name={icon} size={size(36)} color={lit ? theme.white : theme.iconDefaultColor} />
            </View>
            <Text numberOfLines={2} style={styles.label}>
              {label}
            </Text>
          </Press>
        ))}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  bar: {
    paddingHorizontal: size(28),
    flexDirection: 'row',
    justifyContent: 'center',
    backgroundColor: theme.bottomOperateBar,
    boxShadow: theme.barShadow,
  },
  key: {
    flex: 1,
    maxWidth: size(500),
    minHeight: size(112),
    paddingHorizontal: size(12),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: size(16),
  },
  divided: { borderLeftWidth: size(1), borderColor: theme.listLine },
  dimmed: { opacity: 0.75 },
  disc: {
    width: size(60),
    height: size(60),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(30),
    backgroundColor: theme.circIconBgColor,
  },
  lit: { backgroundColor: theme.logo },
  label: { flexShrink: 1, fontSize: size(28), color: theme.textDefault },
}));
