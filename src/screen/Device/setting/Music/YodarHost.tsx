import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import { joinWords } from '#/core/format/words';
import { applyWrites } from '#/core/home/control';
import { useOptimisticSettings } from '#/core/home/useOptimisticSettings';
import { flag } from '#/core/request/readers';
import { firstText } from '#/device/musicInfo';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useRouteHost } from '../../music/useRouteHost';
import type { Row, TextRow } from '../kit/rows';
import { SettingRowsPage } from '../kit/SettingRows';
import { useObjectFuns } from '../kit/useObjectFuns';
import { useSystemInfo } from './useSystemInfo';

const TIME_OF_DAY = 'hh:mm:ss'.length;

/** What a Yodar host is, with its name and that of its channel. */
export default function YodarHost({ params: { deviceId } }: { params: ParamsOf<'YodarHost'> }) {
  const t = useText();
  const device = useRouteHost(deviceId);
  const { info, answered, reload } = useSystemInfo(deviceId);
  const channel = useObjectFuns(deviceId)('channel_config').members;
  const { chosen, choose } = useOptimisticSettings<string>(`host_${deviceId}`, { data: answered ? info : undefined, reload });
  const rename = async (name: string) =>
    choose('name', name, applyWrites(deviceId, [{ funNo: 'change_host_name', value: name, hold: true }]).sent);

  const { isRegister, isMusicVip } = info;
  const isVip = flag(isMusicVip) ?? !!isMusicVip;
  const count = checkParseInt(info.channelCount);
  const version = firstText(info, 'version');
  const name: Pick<TextRow, 'kind' | 'as' | 'required'> = { kind: 'text', as: 'dialog', required: false };
  const rows: Row[] = [
    { title: t('host_ip'), value: firstText(info, 'ip') },
    { ...name, title: t('combined_host_name'), current: chosen.name ?? firstText(info, 'name'), write: { service: rename } },
    {
      ...name,
      title: t('channel_name'),
      current: firstText(channel, 'name'),
      write: { fun: 'change_channel_name', hold: true, forAdmins: true },
    },
    { title: t('combined_host_model'), value: firstText(info, 'deviceTypeName') },
    { title: t('host_channel_number'), value: count ? joinWords(count, t('road')) : '' },
    { title: t('combined_host_serial_number'), value: firstText(info, 'uuid') },
    { title: t('combined_host_version'), value: version && `${version}(${firstText(info, 'romVersion')})` },
    { title: t('combined_host_register'), value: answered ? t(checkTrueOrFalse(isRegister) ? 'registered' : 'unregistered') : '' },
    { title: t('vip_music'), value: answered ? t(isVip ? 'yes' : 'deny') : '' },
    { title: t('combined_host_time'), value: firstText(info, 'dateTime').slice(-TIME_OF_DAY) },
  ];
  return <SettingRowsPage device={device} groups={[{ rows }]} />;
}
