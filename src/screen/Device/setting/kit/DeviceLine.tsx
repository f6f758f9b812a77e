import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { DeviceIcon } from '#/common/display/icons';
import type { PickRow } from '#/screen/Pick/selectRecords';
import { makeStyles } from '#/theme/theme';

/** A device as a row of a card: its picture, its name above its room, and the children at the end. */
export function DeviceLine({ device, children }: { device: PickRow; children?: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.line}>
      <DeviceIcon name={device.iconIndex?.toString()} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {device.name}
        </Text>
        {device.desc ? (
          <Text numberOfLines={1} style={styles.desc}>
            {device.desc}
          </Text>
        ) : null}
      </View>
      {children}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  line: { minHeight: size(120), paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(26) },
  words: { flex: 1, gap: size(4) },
  name: { fontSize: size(28), color: theme.listTextMain },
  desc: { fontSize: size(24), color: theme.listTextSub },
}));
