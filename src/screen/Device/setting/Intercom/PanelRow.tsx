import type { ReactNode } from 'react';
import { View } from 'react-native';
import { NameLines } from '#/common/list/NameLines';
import { makeStyles } from '#/theme/theme';

type Props = { icon?: ReactNode; name: string; text?: string; /** Stands at the end. */ children?: ReactNode };

/** An entry of one of the panel's lists. */
export function PanelRow({ icon, name, text, children }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      {icon}
      <NameLines name={name} desc={text} />
      {children}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { minHeight: size(120), flexDirection: 'row', alignItems: 'center', gap: size(26), paddingHorizontal: size(30) },
}));
