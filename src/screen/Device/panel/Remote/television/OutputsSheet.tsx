import { View } from 'react-native';
import { BottomModal } from '#/common/overlay/BottomModal';
import type { TvOutput } from '#/core/lan/television';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { OutputVolume } from './shared/OutputVolume';

type Props = {
  /** The sheet is open while there are any. */
  outputs: readonly TvOutput[] | undefined;
  onClose: () => void;
  onSend: (target: string, level: number) => void;
};

/** The volume of each of a TV's outputs. */
export function OutputsSheet({ outputs, onClose, onSend }: Props) {
  const styles = useStyles();
  const t = useText();
  return (
    <BottomModal name={t('volumn_info')} visible={outputs !== undefined} onClose={onClose}>
      <View style={styles.list}>
        {outputs?.map((output, index) => (
          <OutputVolume key={index} output={output} onSend={onSend} />
        ))}
      </View>
    </BottomModal>
  );
}

const useStyles = makeStyles((_, size) => ({ list: { paddingVertical: size(40), paddingHorizontal: size(58), gap: size(30) } }));
