import { useState } from 'react';
import { FlatList } from 'react-native';
import { PopupFooter } from '#/common/button/PopupFooter';
import { toggled } from '#/common/input/toggled';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { removeVQPrefix } from '#/core/bluetooth/BLEUtil';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { SnBleInfo } from '#/service/wireless';
import { makeStyles } from '#/theme/theme';
import { BluetoothOff } from '../../shared/BluetoothOff';
import type { ScanEntry } from '../../shared/scanList';
import { SearchingLine } from '../../shared/SearchingLine';
import { useBleScan } from '../../shared/useBleScan';
import { useNoLink } from '../../shared/useNoLink';
import { askDiscoveryFilter } from './DiscoveryFilterModal';
import { DiscoveryRow } from './DiscoveryRow';
import { DiscoverySearchHeader } from './DiscoverySearchHeader';
import { addableOnly, pairingMethodOf } from './rules';
import { useAddDevices } from './useAddDevices';

const whyNotSelectable = {
  wifi: 'wifi_devices_cannot_be_added_in_bulk',
  reset: 'device_already_added',
  none: 'deviceCannotAccessNetwork',
} as const;

const setUpOverWifi = ({ name, rssi }: ScanEntry, record: SnBleInfo) =>
  goTo('HostChoose', {
    sn: record.uuid || removeVQPrefix(name),
    bleName: name,
    deviceName: record.name,
    iconType: record.iconIndex,
    rssi,
    deviceDetail: record,
  });

/** Lists the devices on the air. Its scan goes on under the screens that it opens, which rely on that. */
export default function FindDeviceScreen() {
  const styles = useStyles();
  const t = useText();
  const { entries, isOff, checkAdapter } = useBleScan();
  const { add, addOne, resetAndAdd, scanCode } = useAddDevices();
  const [search, setSearch] = useState('');
  const [filter, setFilter] = useState(addableOnly);
  const [selection, setSelection] = useState<string[]>([]);

  useNoLink();

  function select({ name }: ScanEntry, record: SnBleInfo) {
    const method = pairingMethodOf(name, record);
    if (method === 'thread') setSelection((last) => toggled(last, name));
    else toast(t(whyNotSelectable[method]));
  }

  function addDirectly(entry: ScanEntry, record: SnBleInfo) {
    const method = pairingMethodOf(entry.name, record);
    if (method === 'wifi') setUpOverWifi(entry, record);
    else if (method === 'reset') void resetAndAdd(entry.name, record.name);
    else if (method === 'thread') addOne(entry.name);
    else toast(t(whyNotSelectable.none));
  }

  function addSelected() {
    // A device that has joined meanwhile advertises another name, and so drops out.
    const selected = selection.flatMap((name) => entries.filter((entry) => entry.name === name));
    if (selected.length > 0) add(selected);
    else toast(t('please_select_device'));
  }

  const header = (
    <DiscoverySearchHeader
      searchText={search}
      filters={filter}
      onChangeSearch={setSearch}
      filterClick={async () => setFilter((await askDiscoveryFilter(filter)) ?? filter)}
      scanClick={scanCode}
    />
  );

  if (isOff)
    return (
      <BasePage customHeader={header}>
        <BluetoothOff onOpened={checkAdapter} />
      </BasePage>
    );

  return (
    <BasePage customHeader={header} bottomSafe>
      <FlatList
        data={entries}
        keyExtractor={({ name }) => name}
        renderItem={({ item }) => (
          <DiscoveryRow
            entry={item}
            filter={filter}
            search={search}
            selected={selection.includes(item.name)}
            onPress={select}
            onButton={addDirectly}
          />
        )}
        ListHeaderComponent={<SearchingLine hasFound={entries.length > 0} />}
        initialNumToRender={10}
        maxToRenderPerBatch={8}
        updateCellsBatchingPeriod={50}
        windowSize={7}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
      />
      <PopupFooter okText={t('add')} okPress={addSelected} />
    </BasePage>
  );
}

const useStyles = makeStyles((_, size) => ({
  list: { paddingBottom: size(30) },
}));
