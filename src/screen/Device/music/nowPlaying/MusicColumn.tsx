import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { Halves } from '#/common/page/Halves';
import { makeStyles } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';

type Props = { /** Across the whole column. */ top?: ReactNode; stage: ReactNode; children?: ReactNode };

/** What plays, over the buttons for it. In a low window the two stand side by side, and buttons that still don't fit scroll. */
export function MusicColumn({ top, stage, children }: Props) {
  const styles = useStyles();
  const isLow = useIsLow();
  const keys = (
    <ScrollView scrollEnabled={isLow} showsVerticalScrollIndicator={false} contentContainerStyle={styles.keys}>
      {children}
    </ScrollView>
  );
  return (
    <View style={[styles.column, isLow && styles.low]}>
      {top}
      <Halves upper={stage} lower={keys} fills="upper" />
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  column: { flex: 1, width: size(690), alignSelf: 'center', paddingBottom: size(130) },
  low: { width: size(1400), paddingBottom: size(20) },
  keys: { flexGrow: 1, justifyContent: 'center' },
}));
