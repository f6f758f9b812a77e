import { useState } from 'react';
import { Text, View } from 'react-native';
import { BottomModal } from '#/common/ask/BottomModal';
import { AppIcon } from '#/common/display/AppIcon';
import { Slider } from '#/common/slide/Slider';
import type { TvOutput } from '#/core/lan/television';
import { useText } from '#/locales/text';
import { makeStyles, useLook } from '#/theme/theme';

type Props = {
  /** As the TV has just reported them; the sheet is open while there are any. */
  outputs: readonly TvOutput[] | undefined;
  onClose: () => void;
  onSend: (value: { target: string; value: string }) => void;
};

/** The volume of each of a TV's outputs. */
export function OutputsSheet({ outputs, onClose, onSend }: Props) {
  const styles = useStyles();
  const t = useText();
  return (
    <BottomModal name={t('volumn_info')} visible={outputs !== undefined} onClose={onClose}>
      <View style={styles.list}>
        {outputs?.map((output, index) => (
          <Output key={index} output={output} onSend={onSend} />
        ))}
      </View>
    </BottomModal>
  );
}

function Output({ output, onSend }: { output: TvOutput; onSend: Props['onSend'] }) {
  const styles = useStyles();
  const { theme, size } = useLook();
  const t = useText();
  const [level, setLevel] = useState(output.volume ?? 0);
  const { target = '', mute, minVolume = 0, maxVolume = 100 } = output;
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
            onPreview={setLevel}
            onSend={(value) => {
              setLevel(value);
              onSend({ target, value: String(value) });
            }}
          />
        </View>
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  list: { paddingVertical: size(40), paddingHorizontal: size(58), gap: size(30) },
  output: { gap: size(10) },
  name: { fontSize: size(30), color: theme.textDefault },
  row: { flexDirection: 'row', alignItems: 'center', gap: size(20) },
  slider: { flex: 1 },
}));
