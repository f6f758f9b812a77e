import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { PopupFooter } from '../button/PopupFooter';
import { Sheet } from '../overlay/Sheet';

type Props = { name: string; /** In design units. */ height: number; children: ReactNode; onReset: () => void; onOK: () => void };

/** `ChipSection`s that scroll above "Reset" and "OK". */
export function ChipSheet({ name, height, children, onReset, onOK }: Props) {
  const styles = useStyles();
  const t = useText();
  return (
    <Sheet name={name} height={height} footer={<PopupFooter type="double" cancelText={t('reset')} cancelPress={onReset} okPress={onOK} />}>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={styles.list} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
    </Sheet>
  );
}

const useStyles = makeStyles((_, size) => ({ list: { marginTop: size(48) }, content: { paddingHorizontal: size(28) } }));
