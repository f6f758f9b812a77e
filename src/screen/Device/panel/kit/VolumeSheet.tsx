import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { BottomModal } from '#/common/overlay/BottomModal';
import { Slider } from '#/common/slider/Slider';
import { useText } from '#/locales/text';
import { onAppStateChange } from '#/platform/appStateChange';
import { makeStyles, useTheme } from '#/theme/theme';
import { useVolumeKeys } from './useVolumeKeys';

const HIDE_AFTER = 3000;

type Props = {
  visible: boolean;
  /** Also called with true, for a volume key of the phone. */
  onVisible: (visible: boolean) => void;
  /** Stands before the word "Volume". */
  label?: string;
  level: number;
  range: { min: number; max: number; step?: number };
  glyph: GlyphName;
  /** Without it the glyph can't be pressed. */
  mute?: { on: boolean; toggle: () => void };
  onLevel: (level: number) => void;
  onKey: (direction: 1 | -1) => void;
  /** At the end of the top row. */
  children?: ReactNode;
};

/** A device's volume. While its screen is in front, the phone's volume keys open and move it. It hides three seconds after its last use. */
export function VolumeSheet({ visible, onVisible, label, level, range, glyph, mute, onLevel, onKey, children }: Props) {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme();
  const inFront = useIsFocused();
  const [dragged, setDragged] = useState<number>();
  const [uses, setUses] = useState(0);
  const used = () => setUses((count) => count + 1);

  function close() {
    setUses(0);
    setDragged(undefined);
    onVisible(false);
  }
  const hide = useEffectEvent(close);

  useVolumeKeys((direction) => {
    used();
    onVisible(true);
    onKey(direction);
  });

  useEffect(() => onAppStateChange((state) => state !== 'active' && hide()), []);

  const hides = uses > 0 && dragged === undefined;
  useEffect(() => {
    if (!hides) return;
    const timer = setTimeout(() => hide(), HIDE_AFTER);
    return () => clearTimeout(timer);
  }, [hides, uses]);

  return (
    <BottomModal name={t('vol')} visible={visible && inFront} contextHeight={252} onClose={close}>
      <View style={styles.sheet} onTouchStart={used} onPointerDown={used}>
        <View style={styles.top}>
          <Press role="switch" aria-label={t('mute')} aria-checked={!!mute?.on} disabled={!mute} hitSlop={size(20)} onPress={mute?.toggle}>
            <AppIcon name={glyph} size={size(50)} color={theme.textDefault} />
          </Press>
          <Text numberOfLines={1} style={styles.label}>
            {[label, t('vol')].filter(Boolean).join(' ')}
          </Text>
          <Text style={styles.level}>{dragged ?? level}</Text>
          {children}
        </View>
        <Slider
          name={t('vol')}
          value={dragged ?? level}
          range={{ step: 1, ...range }}
          onPreview={setDragged}
          onSend={(next) => {
            setDragged(undefined);
            used();
            onLevel(next);
          }}
        />
      </View>
    </BottomModal>
  );
}

const useStyles = makeStyles((theme, size) => ({
  sheet: { flex: 1, paddingTop: size(44), paddingHorizontal: size(58), gap: size(18) },
  top: { height: size(48), flexDirection: 'row', alignItems: 'center', gap: size(10) },
  label: { flexShrink: 1, fontSize: size(28), fontWeight: '500', color: theme.textDefault },
  level: { flexGrow: 1, fontSize: size(28), fontWeight: '500', fontVariant: ['tabular-nums'], color: theme.textDefault },
}));
