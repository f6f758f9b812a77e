import { useSettings } from '../context';
import { SettingRows } from '../kit/SettingRows';
import { useSyncRow } from './useHostRows';

export default function Wise() {
  const { device } = useSettings();
  return <SettingRows device={device} groups={[{ rows: [useSyncRow()] }]} />;
}
