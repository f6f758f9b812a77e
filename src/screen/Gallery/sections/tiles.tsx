import { FlashList } from '@shopify/flash-list';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { SegmentedSwitch } from '#/common/button/SegmentedSwitch';
import { useDeviceList } from '#/core/home/useDevice';
import { dropValues, storeValues } from '#/core/home/values';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useLoad } from '#/core/loading/useLoad';
import { kindOf } from '#/device/kinds';
import { DeviceUnit } from '#/screen/Device/tile/DeviceUnit';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { sampleDevices } from '../sampleDevices';

const views = ['Home', 'On', 'Off', 'Offline'] as const;

/** The tiles of the current home, which really work, and one of every kind in each state, which only show. */
export default function Tiles() {
  const styles = useStyles();
  const { safeHeight } = useScreenScale();
  const [view, setView] = useState<(typeof views)[number]>('Home');
  return (
    <View style={[styles.page, { height: safeHeight }]}>
      <View style={styles.views}>
        <SegmentedSwitch options={views.map((name) => ({ label: name, value: name }))} value={view} onChange={setView} />
      </View>
      {view === 'Home' ? <HomeTiles /> : <EveryKind key={view} on={view !== 'Off'} online={view !== 'Offline'} />}
    </View>
  );
}

function HomeTiles() {
  // The main page names the home, whose devices then load.
  useLoad(() => ServiceApi.getMainPage());
  return <TileList devices={useDeviceList()} />;
}

function EveryKind({ on, online }: { on: boolean; online: boolean }) {
  const [samples] = useState(() => sampleDevices(on, online));
  useEffect(() => {
    for (const { device, values } of samples) storeValues(device.uuid, Object.entries(values));
    return () => samples.forEach(({ device }) => dropValues(device.uuid));
  }, [samples]);
  return <TileList devices={samples.map(({ device }) => device)} disabled />;
}

const sizeOf = (device: DeviceRecord | undefined) => kindOf(device?.pageType).size;

/** A square tile moves up beside one that stands alone. */
function inRows(devices: readonly DeviceRecord[]) {
  const rows: DeviceRecord[][] = [];
  let half: DeviceRecord[] | undefined;
  for (const device of devices) {
    if (sizeOf(device) !== 'square') rows.push([device]);
    else if (half?.length === 1) half.push(device);
    else rows.push((half = [device]));
  }
  return rows;
}

function TileList({ devices, disabled }: { devices: readonly DeviceRecord[]; disabled?: boolean }) {
  const styles = useStyles();
  return (
    <FlashList
      data={inRows(devices)}
      keyExtractor={([first]) => first?.uuid ?? ''}
      getItemType={([first]) => sizeOf(first)}
      maintainVisibleContentPosition={{ disabled: true }}
      renderItem={({ item }) => (
        <View style={styles.row}>
          {item.map((device, place) => (
            <DeviceUnit key={place} device={device} disabledOperation={disabled} />
          ))}
        </View>
      )}
    />
  );
}

const useStyles = makeStyles((_, size) => ({
  // The list scrolls, not the gallery around it.
  page: { marginBottom: -size(60) },
  views: { alignItems: 'center', paddingVertical: size(20) },
  row: { alignSelf: 'center', width: size(694), flexDirection: 'row', justifyContent: 'space-between', paddingBottom: size(20) },
}));
