import { useSettings } from '../context';
import { SettingRows } from '../kit/SettingRows';
import { useBroadcastRow, useWakeWordsRow } from './useHostRows';

export default function SmatekMusic() {
  const { device } = useSettings();
  return <SettingRows device={device} groups={[{ rows: [useWakeWordsRow()] }, { rows: [useBroadcastRow()] }]} />;
}
