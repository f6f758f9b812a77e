import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Float } from '#/common/ask/Float';
import { show } from '#/common/ask/show';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { useText } from '#/locales/text';
import { makeStyles, useLook } from '#/theme/theme';
import { HEADER_HEIGHT, useScreenScale } from '#/theme/useScreenScale';
import type { WidgetHome } from './homes';

const ROW_HEIGHT = 88;

type Props = { home?: WidgetHome; homes: readonly WidgetHome[]; onChange: (home: WidgetHome) => void };

/** The name of the editor's home, which opens the list of homes. It stands right under the header. */
export function HomeRow({ home, homes, onChange }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useLook();
  const name = home?.homeName || t('no_home');

  async function open() {
    const chosen = await show<WidgetHome>((close) => <HomeList home={home} homes={homes} onAnswer={close} />).answer;
    if (chosen && chosen.homeId !== home?.homeId) onChange(chosen);
  }

  return (
    <Press aria-label={name} disabled={homes.length === 0} style={styles.home} onPress={open}>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <AppIcon name="home_more" size={size(44)} color={theme.textDefault} />
    </Press>
  );
}

function HomeList({ home, homes, onAnswer }: Omit<Props, 'onChange'> & { onAnswer: (home?: WidgetHome) => void }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useLook();
  const { top, left, screenHeight } = useScreenScale();
  const place = { left: left + size(28), top: top + size(HEADER_HEIGHT + ROW_HEIGHT), maxHeight: screenHeight / 2 };
  return (
    <Float style={styles.mask}>
      <Pressable aria-label={t('cancel')} style={StyleSheet.absoluteFill} onPress={() => onAnswer()} />
      <View role="dialog" aria-modal aria-label={t('combined_please_select_family')} style={[styles.panel, place]}>
        <ScrollView role="radiogroup">
          {homes.map((each) => {
            const chosen = each.homeId === home?.homeId;
            return (
              <Press key={each.homeId} role="radio" aria-checked={chosen} style={styles.option} onPress={() => onAnswer(each)}>
                <Text numberOfLines={1} style={styles.label}>
                  {each.homeName}
                </Text>
                {chosen ? <AppIcon name="home_select" size={size(36)} color={theme.logo} /> : null}
              </Press>
            );
          })}
        </ScrollView>
      </View>
    </Float>
  );
}

const useStyles = makeStyles((theme, size) => ({
  home: {
    height: size(ROW_HEIGHT),
    maxWidth: '100%',
    paddingHorizontal: size(28),
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
  },
  name: { flexShrink: 1, fontSize: size(36), fontWeight: '600', color: theme.textDefault },
  mask: { backgroundColor: theme.modalMaskColor },
  panel: {
    position: 'absolute',
    width: size(400),
    overflow: 'hidden',
    borderRadius: size(30),
    backgroundColor: theme.popStartBgColor,
  },
  option: { height: size(96), paddingHorizontal: size(32), flexDirection: 'row', alignItems: 'center', gap: size(16) },
  label: { flex: 1, fontSize: size(28), color: theme.popupFontColor },
}));
