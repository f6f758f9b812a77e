import type { ComponentProps } from 'react';
import { ScrollView, Text } from 'react-native';
import type { RemoteKey } from '#/device/remoteKey';
import { makeStyles } from '#/theme/theme';
import { PanelSheet, type Opened } from '../PanelSheet';
import { KeyGrid } from './KeyGrid';

type Props<Key extends RemoteKey> = Opened &
  Omit<ComponentProps<typeof KeyGrid<Key>>, 'style'> & {
    name: string;
    /** Shows the name above the keys. */
    titled?: boolean;
    /** In design units, without the safe area. `height` is that of a key. */
    sheetHeight: number;
  };

/** Further keys from below. It stays open while they are pressed. */
export function KeySheet<Key extends RemoteKey>({ visible, onClose, name, titled = false, sheetHeight, ...grid }: Props<Key>) {
  const styles = useStyles();
  return (
    <PanelSheet name={name} visible={visible} onClose={onClose} contextHeight={sheetHeight}>
      {titled ? (
        <Text role="heading" style={styles.title}>
          {name}
        </Text>
      ) : null}
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.keys}>
        <KeyGrid {...grid} />
      </ScrollView>
    </PanelSheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  title: { paddingTop: size(36), textAlign: 'center', fontSize: size(30), fontWeight: '500', color: theme.titleTextColor },
  keys: { paddingTop: size(36), paddingHorizontal: size(44), paddingBottom: size(20) },
}));
