import { ScrollView } from 'react-native';
import { applyWrites } from '#/core/home/control';
import type { RemoteKey } from '#/device/remoteKey';
import { colorKeys, numberKeys } from '#/device/remoteNumbers';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../../page/context';
import { colors } from '../../kit/keys/colors';
import { KeyGrid } from '../../kit/keys/KeyGrid';

/** A TV's digits and coloured keys. */
export function NumberPad() {
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const { uuid, pageType } = usePageDevice();
  const press = ({ writes = [] }: RemoteKey) => applyWrites(uuid, writes);
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.pad}>
      <KeyGrid shape="card" columns={3} keys={numberKeys(pageType)} press={press} />
      <KeyGrid
        shape="card"
        columns={4}
        keys={colorKeys(pageType)}
        width={130}
        height={90}
        textSize={24}
        colorOf={() => theme.colorKeyText}
        press={press}
      />
    </ScrollView>
  );
}

const useStyles = makeStyles((_, size) => ({ pad: { gap: size(80), paddingVertical: size(60), paddingHorizontal: size(85) } }));
