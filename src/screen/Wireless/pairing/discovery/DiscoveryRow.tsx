import { Press } from '#/common/button/Press';
import { RowButton } from '#/common/button/RowButton';
import { useText } from '#/locales/text';
import { Tick } from '#/screen/Pick/records/Tick';
import type { SnBleInfo } from '#/service/wireless';
import { makeStyles } from '#/theme/theme';
import { NearbyCard, NearbyDevice } from '../../shared/NearbyDevice';
import type { ScanEntry } from '../../shared/scanList';
import { useNearbyRecord } from '../../shared/useNearbyRecord';
import { buttonOf, isListed, type DiscoveryFilter } from './rules';

type Props = {
  entry: ScanEntry;
  filter: DiscoveryFilter;
  search: string;
  selected: boolean;
  onPress: (entry: ScanEntry, record: SnBleInfo) => void;
  onButton: (entry: ScanEntry, record: SnBleInfo) => void;
};

/** Asks the service what its device is, and shows once it knows that the filter lets it through. */
export function DiscoveryRow({ entry, filter, search, selected, onPress, onButton }: Props) {
  const styles = useStyles();
  const t = useText();
  const { serial, record } = useNearbyRecord(entry.name);
  if (!record || !isListed(entry.name, record, filter, search)) return null;

  const button = buttonOf(entry.name, record);
  return (
    <NearbyCard aria-label={record.name}>
      <Press role="checkbox" aria-checked={selected} style={styles.choice} onPress={() => onPress(entry, record)}>
        <Tick on={selected} />
        <NearbyDevice
          name={record.name}
          serial={record.uuid ?? serial}
          icon={record.iconIndex}
          signal={{ rssi: entry.rssi, look: 'discovery' }}
        />
      </Press>
      {button ? <RowButton filled label={t(button)} quiet={button !== 'add'} onPress={() => onButton(entry, record)} /> : null}
    </NearbyCard>
  );
}

const useStyles = makeStyles((_, size) => ({ choice: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: size(16) } }));
