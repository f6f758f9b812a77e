import { Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { Sheet } from '#/common/overlay/Sheet';
import { show } from '#/common/overlay/show';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { SyncSpinnerAnimation } from '../kit/SyncSpinnerAnimation';

/** The sheet that is shown while properties are copied. Closing it stops nothing. */
export const showProgress = () => show(() => <Progress />, { slot: 'dialog' });

function Progress() {
  const styles = useStyles();
  const t = useText();
  return (
    <Sheet titled name={t('sync')} height={600}>
      <View style={styles.body}>
        <View style={styles.line}>
          <SyncSpinnerAnimation side={28} />
          <Text style={styles.text}>{t('syncing')}</Text>
        </View>
        <CommonImage name="common/refresh" style={styles.picture} />
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  body: { flex: 1, paddingBottom: size(100), alignItems: 'center', justifyContent: 'center', gap: size(60) },
  line: { flexDirection: 'row', alignItems: 'center', gap: size(12) },
  text: { fontSize: size(28), color: theme.textDefault },
  picture: { width: size(96), height: size(96) },
}));
