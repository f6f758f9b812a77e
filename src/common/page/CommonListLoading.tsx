import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { Lottie } from '../display/Lottie';

/** Fills the place of a list until its first rows are there. */
export function CommonListLoading({ style }: { style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  const t = useText();
  return (
    <View accessible role="progressbar" aria-label={t('loading_tip')} style={[styles.place, style]}>
      <Lottie name="list-loading" loop style={styles.logo} />
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  logo: { width: size(272), height: size(57) },
}));
