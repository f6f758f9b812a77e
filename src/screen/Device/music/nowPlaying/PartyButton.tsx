import { useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { BottomModal } from '#/common/overlay/BottomModal';
import { checkParseInt } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { useDeviceFunValMap } from '#/core/home/values';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { MusicButton } from '../MusicButton';
import type { NowPlayingFamily } from './families';

/** Joins the host to others that play the same. The sheet stays open, and offers what the reported state allows. */
export function PartyButton({ deviceId, party }: { deviceId: string; party: NonNullable<NowPlayingFamily['party']> }) {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const [visible, setVisible] = useState(false);
  const state = checkParseInt(useDeviceFunValMap(deviceId).chsameplay);

  function choose(value: number) {
    applyWrites(deviceId, [
      { funNo: 'switch', value: true },
      { funNo: 'chsameplay', value, sendOnly: true },
    ]);
  }

  return (
    <>
      <MusicButton
        label={t('party')}
        glyph="music_party"
        width={56}
        color={party.isIn(state) ? theme.logo : theme.onCover}
        onPress={() => setVisible(true)}
      />
      <BottomModal name={t('party')} visible={visible} contextHeight={316} onClose={() => setVisible(false)}>
        <View style={styles.choices}>
          {party.choices(state).map(({ glyph, label, value }) => (
            <Press key={label} style={styles.choice} onPress={() => choose(value)}>
              <View style={styles.circle}>
                <AppIcon name={glyph} size={size(60)} color={theme.popupFontColor} />
              </View>
              <Text style={styles.label}>{t(label)}</Text>
            </Press>
          ))}
        </View>
      </BottomModal>
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  choices: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  choice: { flex: 1, alignItems: 'center', gap: size(24) },
  circle: {
    width: size(96),
    height: size(96),
    borderRadius: size(48),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.popIconBgColor,
  },
  label: { fontSize: size(24), textAlign: 'center', color: theme.popupFontColor },
}));
