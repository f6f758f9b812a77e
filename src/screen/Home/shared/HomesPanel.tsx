import { useState, type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View, type PressableProps } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { FadingLayer } from '#/common/overlay/FadingLayer';
import { useLayer } from '#/common/overlay/show';
import { useText } from '#/locales/text';
import type { MainPageInfo } from '#/service/main';
import { makeStyles, useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { colors } from '../colors';

type Props = {
  homes: NonNullable<MainPageInfo['homeList']>;
  chosenId: string | undefined;
  /** The panel's place inside the safe areas, in points. */
  top: number;
  left: number;
  /** Maximum height of the list of homes, which scrolls beyond it. */
  maxHeight: number;
  onChoose: (homeId: string) => void;
  /** Further rows below the homes. */
  children?: ReactNode;
};

/** The user's homes, in a panel under the name of the chosen one. */
export function HomesPanel({ homes, chosenId, top, left, maxHeight, onChoose, children }: Props) {
  const styles = useStyles();
  const t = useText();
  const safe = useScreenScale();
  const { close } = useLayer();
  return (
    <FadingLayer style={styles.mask}>
      <Pressable aria-label={t('cancel')} style={StyleSheet.absoluteFill} onPress={close} />
      <View
        role="dialog"
        aria-modal
        aria-label={t('combined_please_select_family')}
        style={[styles.panel, { top: safe.top + top, left: safe.left + left }]}
      >
        <ScrollView role="radiogroup" style={{ maxHeight }}>
          {homes.map(({ label, value }) => (
            <PanelRow
              key={value}
              role="radio"
              aria-checked={value === chosenId}
              label={label}
              glyph={value === chosenId ? 'home_select' : undefined}
              onPress={() => onChoose(value)}
            />
          ))}
        </ScrollView>
        {children}
      </View>
    </FadingLayer>
  );
}

type RowProps = Pick<PressableProps, 'role' | 'aria-checked'> & {
  label: string;
  glyph?: GlyphName;
  divided?: boolean;
  onPress: () => void;
};

export function PanelRow({ label, glyph, divided, onPress, ...state }: RowProps) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const [pressed, setPressed] = useState(false);
  return (
    <Press
      {...state}
      activeOpacity={1}
      style={[styles.row, divided && styles.divided, pressed && styles.pressed]}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      onPress={() => onPress()}
    >
      <Text numberOfLines={1} style={styles.label}>
        {label}
      </Text>
      <AppIcon name={glyph} size={size(36)} color={state['aria-checked'] ? theme.logo : theme.popupFontColor} />
    </Press>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  mask: { backgroundColor: theme.modalMaskColor },
  panel: { position: 'absolute', width: size(400), overflow: 'hidden', borderRadius: size(30), backgroundColor: theme.popStartBgColor },
  row: { height: size(96), paddingHorizontal: size(32), flexDirection: 'row', alignItems: 'center', gap: size(16) },
  divided: { borderTopWidth: size(1), borderColor: theme.line4 },
  pressed: { backgroundColor: theme.pressedHome },
  label: { flex: 1, fontSize: size(28), color: theme.popupFontColor },
}));
