import { useState } from 'react';
import { Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { Slider } from '#/common/slider/Slider';
import type { TvOutput } from '#/core/lan/television';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';

/** The volume of one output. */
export function OutputVolume({ output, onSend }: { output: TvOutput; onSend: (target: string, level: number) => void }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const [dragged, setDragged] = useState<number>();
  const { target = '', volume = 0, mute, minVolume = 0, maxVolume = 100 } = output;
  const level = dragged ?? volume;
  const name = `${target} ${t('vol')}`.trim();
  return (
    <View style={styles.output}>
      <Text style={styles.name}>{`${name} ${level}`}</Text>
      <View style={styles.row}>
        <AppIcon name={mute ? 'list_block_music_vol_mute' : 'list_block_music_vol'} size={size(50)} color={theme.textDefault} />
        <View style={styles.slider}>
          <Slider
            name={name}
            value={level}
            range={{ min: minVolume, max: maxVolume, step: 1 }}
            onPreview={setDragged}
            onSend={(value) => {
              setDragged(undefined);
              onSend(target, value);
            }}
          />
        </View>
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  output: { gap: size(10) },
  name: { fontSize: size(30), color: theme.textDefault },
  row: { flexDirection: 'row', alignItems: 'center', gap: size(20) },
  slider: { flex: 1 },
}));
