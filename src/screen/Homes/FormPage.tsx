import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomBtnBox } from '#/common/button/PopupFooter';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { PageBody } from '#/common/page/PageBody';
import { makeStyles, useTheme } from '#/theme/theme';

type Props = { /** "OK" unless given. */ okText?: string; onOk: () => Promise<unknown>; children: ReactNode };

/** A scrolling page with its one button at the foot, which takes no second tap while its work runs. */
export function FormPage({ okText, onOk, children }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const oneAtATime = useOneAtATime();
  return (
    <PageBody>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[styles.page, { paddingBottom: bottom + size(160) }]}>
        {children}
      </ScrollView>
      <BottomBtnBox style={styles.foot} okText={okText} okPress={() => oneAtATime(onOk)} />
    </PageBody>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { width: '100%', maxWidth: size(750), alignSelf: 'center' },
  foot: { backgroundColor: theme.background },
}));
