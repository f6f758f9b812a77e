import type { ReactNode } from 'react';
import { View } from 'react-native';
import { DeviceIcon } from '#/common/display/icons';
import { NameLines } from '#/common/list/NameLines';
import { withFloor } from '#/core/home/roomNames';
import { useLayerList } from '#/core/home/rooms';
import type { PickRow } from '#/screen/Pick/selectRecords';
import { makeStyles } from '#/theme/theme';

/** A device as a row of a card: its picture, its name above its room, and the children at the end. */
export function DeviceLine({ device, children }: { device: PickRow; children?: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.line}>
      <DeviceIcon name={device.iconIndex?.toString()} />
      <NameLines name={device.name} desc={withFloor(useLayerList(), device.desc, device.roomId ?? device.structId)} />
      {children}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  line: { minHeight: size(120), paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(26) },
}));
