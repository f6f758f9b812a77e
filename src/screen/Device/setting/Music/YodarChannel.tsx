import { useState } from 'react';
import { View } from 'react-native';
import { SegmentedSwitch } from '#/common/button/SegmentedSwitch';
import { useDeviceFunValMap } from '#/core/home/values';
import { isSingleChannel } from '#/device/music';
import { firstText } from '#/device/musicInfo';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { useRouteHost } from '../../music/useRouteHost';
import type { Row } from '../kit/rows';
import { SettingRowsPage } from '../kit/SettingRows';
import { useObjectFuns, type ObjectFun } from '../kit/useObjectFuns';
import { memberSwitch } from './memberSwitch';
import { useSystemInfo } from './useSystemInfo';

/** How other apps can play to a Yodar host: to all its channels at once, which is its party, and to its own channel. */
export default function YodarChannel({ params: { deviceId } }: { params: ParamsOf<'YodarChannel'> }) {
  const t = useText();
  const styles = useStyles();
  const device = useRouteHost(deviceId);
  const single = isSingleChannel(useDeviceFunValMap(deviceId));
  const { info } = useSystemInfo(deviceId);
  const objectFun = useObjectFuns(deviceId);
  const party = objectFun('party');
  const channel = objectFun('channel_config');
  const [tab, setTab] = useState<'party' | 'channel'>('party');

  const airplay = t('casting_by', { value: 'Airplay' });
  const dlna = t('casting_by', { value: 'DLNA' });
  const hostName = firstText(info, 'name');
  const password = ({ members, isKnown, change }: ObjectFun, member: string): Row => ({
    kind: 'text',
    as: 'dialog',
    secret: true,
    required: false,
    title: t('airplay_password'),
    placeholder: t('digit_number', { count: 4 }),
    maxLength: 4,
    keyboardType: 'number-pad',
    current: firstText(members, member),
    disabled: !isKnown,
    write: { service: async (text) => change({ [member]: text }) },
  });

  const rows: Record<typeof tab, Row[]> = {
    party: [
      { title: t('channel_name'), value: hostName && `${hostName}${single ? '' : '#Party'}` },
      memberSwitch(party, 'airplayParty', airplay),
      !single && password(party, 'airplayPartyPassword'),
      memberSwitch(party, 'dlnaParty', dlna),
      !single && memberSwitch(party, 'master', t('combined_whether_or_not_host')),
      !single && memberSwitch(party, 'onlyLocalHost', t('combined_whether_or_not_cascade'), true),
    ],
    channel: [
      { title: t('channel_name'), value: firstText(channel.members, 'name') },
      memberSwitch(channel, 'airplay', airplay),
      password(channel, 'airplayPassword'),
      memberSwitch(channel, 'dlna', dlna),
    ],
  };
  const tabs = [
    { value: 'party' as const, label: t('combined_host_setting') },
    { value: 'channel' as const, label: t('channel_setting') },
  ];
  const shown = single ? 'party' : tab;
  return (
    <View style={styles.page}>
      {single ? null : <SegmentedSwitch options={tabs} value={tab} cellWidth={335} style={styles.tabs} onChange={setTab} />}
      <SettingRowsPage key={shown} device={device} groups={[{ rows: rows[shown] }]} />
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({ page: { flex: 1 }, tabs: { marginTop: size(20) } }));
