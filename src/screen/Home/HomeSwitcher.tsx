import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View, type PressableProps } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { Float } from '#/common/ask/Float';
import { useLayer } from '#/common/ask/show';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { MainPageInfo } from '#/service/main';
import { makeStyles, useLook } from '#/theme/theme';
import { colors } from './colors';
import { useScreenScale } from '#/theme/useScreenScale';
import { refreshData, switchHome } from './load';
import { offersHomeManagement } from './rules';

type Props = { homes: NonNullable<MainPageInfo['homeList']>; homeId: string; /** In points, inside the safe area. */ margin: number };

/** The user's homes, in a panel under the name of the current one. */
export function HomeSwitcher({ homes, homeId, margin }: Props) {
  const styles = useStyles();
  const t = useText();
  const { size } = useLook();
  const { top, left, screenHeight } = useScreenScale();
  const { close } = useLayer();
  const openSettings = () => (homeId ? goTo('HomeManageScreen', { homeId, refresh: refreshData }) : goTo('HomeListScreen', {}));
  return (
    <Float style={styles.mask}>
      <Pressable aria-label={t('cancel')} style={StyleSheet.absoluteFill} onPress={close} />
      <View
        role="dialog"
        aria-modal
        aria-label={t('combined_please_select_family')}
        style={[styles.panel, { left: left + margin, top: top + size(92) }]}
      >
        <ScrollView role="radiogroup" style={{ maxHeight: Math.max(screenHeight / 4, size(220)) }}>
          {homes.map(({ label, value }) => (
            <Row
              key={value}
              role="radio"
              aria-checked={value === homeId}
              label={label}
              glyph={value === homeId ? 'home_select' : undefined}
              run={() => void switchHome(value)}
            />
          ))}
        </ScrollView>
        <Row divided={homes.length > 0} label={t('home_setting')} glyph="home_my_setting" run={openSettings} />
        {offersHomeManagement(homes.length) ? (
          <Row
            divided
            label={t('combined_family_manage')}
            glyph="home_manage"
            run={() => goTo('HomeListSelectScreen', { selectHomeFromPage: switchHome })}
          />
        ) : null}
      </View>
    </Float>
  );
}

type RowProps = Pick<PressableProps, 'role' | 'aria-checked'> & { label: string; glyph?: GlyphName; divided?: boolean; run: () => void };

function Row({ label, glyph, divided, run, ...state }: RowProps) {
  const styles = useStyles();
  const { theme, size } = useLook();
  const { close } = useLayer();
  const [pressed, setPressed] = useState(false);
  return (
    <Press
      {...state}
      activeOpacity={1}
      style={[styles.row, divided && styles.divided, pressed && styles.pressed]}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      onPress={() => {
        close();
        run();
      }}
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
