import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { rgb2Hex } from '#/core/format/color';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';

type Props = { title?: string; okText?: string; cancelText?: string; onOk: () => void; onCancel: () => void };

/** The picker's colours are lists of red, green, blue and alpha. */
export const hex = ([red = 0, green = 0, blue = 0]: number[]) => rgb2Hex(red, green, blue);

/** The buttons of a sheet beside its title, where a row of their own would take too much of the height. */
export function DialogToolbar({ title, okText, cancelText, onOk, onCancel }: Props) {
  const styles = useStyles();
  const t = useText();
  return (
    <View style={styles.bar}>
      <Press activeOpacity={0.5} style={styles.button} onPress={() => onCancel()}>
        <Text style={styles.cancel}>{cancelText ?? t('cancel')}</Text>
      </Press>
      <Text role={title ? 'heading' : undefined} numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <Press activeOpacity={0.5} style={[styles.button, styles.end]} onPress={() => onOk()}>
        <Text style={styles.ok}>{okText ?? t('ok')}</Text>
      </Press>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  bar: { minHeight: size(100), flexDirection: 'row', backgroundColor: hex(theme.pickerToolBarBg) },
  button: { minWidth: size(180), paddingHorizontal: size(40), justifyContent: 'center' },
  end: { alignItems: 'flex-end' },
  title: { flex: 1, alignSelf: 'center', textAlign: 'center', fontSize: size(30), fontWeight: '500', color: hex(theme.pickerTitleColor) },
  cancel: { fontSize: size(30), color: hex(theme.pickerCancelBtnColor) },
  ok: { fontSize: size(30), fontWeight: '600', color: hex(theme.pickerConfirmBtnColor) },
}));
