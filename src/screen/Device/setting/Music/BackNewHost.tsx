import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import type { FunKey } from '#/service/funKey';
import { useRouteHost } from '../../music/useRouteHost';
import type { Row } from '../kit/rows';
import { SettingRowsPage } from '../kit/SettingRows';

/** The names of a BackAudio host and its channel. */
export default function BackNewHost({ params: { deviceId } }: { params: ParamsOf<'BackNewHost'> }) {
  const t = useText();
  const name = (fun: FunKey, title: string): Row => ({
    kind: 'text',
    as: 'dialog',
    title,
    needs: fun,
    required: false,
    write: { fun, hold: true, forAdmins: true },
  });
  const rows = [name('change_host_name', t('combined_host_name')), name('change_channel_name', t('channel_name'))];
  return <SettingRowsPage device={useRouteHost(deviceId)} groups={[{ rows }]} />;
}
