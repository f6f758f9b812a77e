import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { quickValues, type NumberConfig } from '#/common/input/numberModel';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';

type Props = { config: NumberConfig; value: number; onChange: (value: number) => void };

/** Stands under a number sheet's slider: the ends of its range, and values to tap. */
export function QuickValues({ config, value, onChange }: Props) {
  const styles = useStyles();
  const t = useText();
  return (
    <View style={styles.block}>
      <View style={styles.ends}>
        <Text style={styles.caption}>{config.min}</Text>
        <Text style={styles.caption}>{config.max}</Text>
      </View>
      <Text style={styles.caption}>{t('quick_select')}</Text>
      <View role="radiogroup" aria-label={t('quick_select')} style={styles.keys}>
        {quickValues(config).map((each) => (
          <Press
            key={each}
            role="radio"
            aria-checked={each === value}
            style={[styles.key, each === value && styles.chosen]}
            onPress={() => onChange(each)}
          >
            <Text numberOfLines={1} style={[styles.number, each === value && styles.chosenNumber]}>
              {each}
            </Text>
          </Press>
        ))}
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  block: { marginTop: -size(30), gap: size(20) },
  ends: { marginBottom: size(16), flexDirection: 'row', justifyContent: 'space-between' },
  caption: { fontSize: size(24), color: theme.listTextSub },
  keys: { flexDirection: 'row', gap: size(16) },
  key: { flex: 1, height: size(76), justifyContent: 'center', borderRadius: size(20), backgroundColor: theme.dialogCancelBg },
  chosen: { backgroundColor: theme.logo },
  number: { textAlign: 'center', fontSize: size(28), fontVariant: ['tabular-nums'], color: theme.textDefault },
  chosenNumber: { fontWeight: '600', color: theme.btnFontColor },
}));
