import { useState } from 'react';
import { Text, View } from 'react-native';
import { PopupFooter } from '#/common/button/PopupFooter';
import { Press } from '#/common/button/Press';
import { Sheet } from '#/common/overlay/Sheet';
import { show } from '#/common/overlay/show';
import { useText } from '#/locales/text';
import { Tick } from '#/screen/Pick/records/Tick';
import { makeStyles } from '#/theme/theme';

/** How a gateway reaches the home network. */
export type NetworkType = 'wired' | 'wireless';

const types = [
  ['wired', '有线'],
  ['wireless', '无线'],
] as const;

/** Nothing when the user went back. */
export const askNetworkType = () => show<NetworkType>((close) => <NetworkTypeSheet onSelect={close} />).answer;

function NetworkTypeSheet({ onSelect }: { onSelect: (type?: NetworkType) => void }) {
  const styles = useStyles();
  const t = useText();
  const [chosen, setChosen] = useState<NetworkType>('wired');
  const footer = <PopupFooter type="double" cancelPress={() => onSelect()} okPress={() => onSelect(chosen)} />;
  return (
    <Sheet titled name={t('选择网络')} height={572} footer={footer}>
      <View role="radiogroup" style={styles.rows}>
        {types.map(([type, label]) => (
          <Press
            key={type}
            role="radio"
            aria-checked={type === chosen}
            style={[styles.row, type === chosen && styles.chosen]}
            onPress={() => setChosen(type)}
          >
            <Text style={[styles.label, type === chosen && styles.chosenLabel]}>{t(label)}</Text>
            <Tick on={type === chosen} />
          </Press>
        ))}
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  rows: { gap: size(24), paddingHorizontal: size(40) },
  row: {
    minHeight: size(110),
    paddingHorizontal: size(30),
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: size(24),
    borderWidth: size(2),
    borderColor: 'transparent',
    backgroundColor: theme.dialogInputBg,
  },
  chosen: { borderColor: theme.logo },
  label: { flex: 1, fontSize: size(30), color: theme.listTextMain },
  chosenLabel: { color: theme.musicTabSelectText },
}));
