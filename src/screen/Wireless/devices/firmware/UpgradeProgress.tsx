import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { BottomModal } from '#/common/overlay/BottomModal';
import { BasePage } from '#/common/page/BasePage';
import { useText } from '#/locales/text';
import { useLeave } from '#/navigation/useLeave';
import { MotionView } from '#/platform/motion';
import { makeStyles } from '#/theme/theme';
import { colors } from '../../shared/colors';
import { ResultMark } from '../../shared/ResultMark';

export type UpgradeResult = 'success' | 'failed';

type Props = {
  title: string;
  number: number;
  unit: string;
  /** How full the bar is, from 0 to 100. */
  percent: number;
  hint: string;
  status?: string;
  /** In place of number and bar. */
  waiting?: ReactNode;
  result?: UpgradeResult;
};

/** How far an upgrade is. The result covers the page until the user leaves it. */
export function UpgradeProgress({ title, number, unit, percent, hint, status, waiting, result }: Props) {
  const styles = useStyles();
  const t = useText();
  const leave = useLeave();
  const outcome = t(result === 'failed' ? 'update_failed' : 'update_success');
  return (
    <BasePage headerTitle={title}>
      <View style={styles.content}>
        {waiting ?? (
          <>
            <Text style={styles.number}>
              {number}
              <Text style={styles.unit}>{` ${unit}`}</Text>
            </Text>
            <Text style={styles.updating}>{t('updating')}</Text>
            <View role="progressbar" aria-label={t('updating')} aria-valuenow={Math.min(percent, 100)} style={styles.track}>
              <MotionView style={[styles.bar, { width: `${Math.min(percent, 100)}%` }]} />
            </View>
          </>
        )}
        <Text style={styles.hint}>{hint}</Text>
        {status ? (
          <Text aria-live="polite" style={styles.status}>
            {status}
          </Text>
        ) : null}
      </View>
      <BottomModal visible={!!result} role="alertdialog" name={outcome} maskClosable={false} onClose={leave}>
        <View style={styles.sheet}>
          <Text style={styles.result}>{outcome}</Text>
          <ResultMark good={result === 'success'} />
          <Button label={t('ok1')} onPress={leave} />
        </View>
      </BottomModal>
    </BasePage>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  content: { flex: 1, paddingTop: size(120), alignItems: 'center' },
  number: { fontSize: size(100), fontWeight: '300', fontVariant: ['tabular-nums'], color: theme.titleTextColor },
  unit: { fontSize: size(50) },
  updating: { marginTop: size(10), marginBottom: size(40), fontSize: size(28), color: theme.subTitleTextColor },
  track: {
    width: size(634),
    maxWidth: '90%',
    height: size(8),
    overflow: 'hidden',
    borderRadius: size(4),
    backgroundColor: theme.upgradeTrack,
  },
  bar: { height: '100%', backgroundColor: theme.logo, transitionProperty: 'width', transitionDuration: '500ms' },
  hint: { marginTop: size(50), paddingHorizontal: size(56), textAlign: 'center', fontSize: size(26), color: theme.subTitleTextColor },
  status: { marginTop: size(20), fontSize: size(26), color: theme.titleTextColor },
  sheet: { paddingVertical: size(50), alignItems: 'center', gap: size(50) },
  result: { fontSize: size(34), fontWeight: '500', color: theme.dialogTitleColor },
}));
