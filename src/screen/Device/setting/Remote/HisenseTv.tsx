import { useText } from '#/locales/text';
import { useSettings } from '../context';
import { SettingRows } from '../kit/SettingRows';
import type { Row } from '../kit/rows';

export default function HisenseTv() {
  const t = useText();
  const row: Row = {
    kind: 'text',
    as: 'screen',
    title: t('mac'),
    prompt: t('combined_modify_mac_address'),
    placeholder: t('combined_please_enter_mac_address'),
    write: { property: 'mac' },
  };
  return <SettingRows device={useSettings().device} groups={[{ rows: [row] }]} />;
}
