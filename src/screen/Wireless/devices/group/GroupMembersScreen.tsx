import { useState } from 'react';
import { FlatList, View } from 'react-native';
import { RowButton } from '#/common/button/RowButton';
import { Card } from '#/common/list/Card';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { getDeviceCacheByDeviceId } from '#/core/home/devices';
import { isEditRefused } from '#/core/home/rights';
import { useLoad, type LoadOptions } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { DeviceWords } from '../../shared/DeviceWords';
import { ScanSpinner } from '../../shared/ScanSpinner';
import { useNarrowing } from '../../shared/useNarrowing';
import { changeMembership } from './membership';

/** For a group the devices that may be in it, and with `type` "group" for a device the groups that it may join. */
export default function GroupMembersScreen({ params: { deviceId, cDevId, type } }: { params: ParamsOf<'WirelessGroupSelectScreen'> }) {
  const styles = useStyles();
  const t = useText();
  const joinsGroups = type === 'group';
  const [askRows, askMembers] = joinsGroups
    ? [ServiceApi.getGroupDevices4Select, ServiceApi.getGroupDevices]
    : [ServiceApi.getChildDevices4Select, ServiceApi.getChildDevices4Group];
  const memberIds = async (options: LoadOptions) => ((await askMembers({ deviceId }, options)).deviceList ?? []).map(({ uuid }) => uuid);

  const members = useLoad(memberIds, [deviceId, type], { shows: 'groups' });
  // In the order of the first answers: a row must not move away from under the finger.
  const rows = useLoad(
    async (options) => {
      const [list, ids] = await Promise.all([askRows({ deviceId }, options), memberIds(options)]);
      const isMember = ({ uuid }: DeviceRecord) => ids.includes(uuid);
      const all = list.list ?? [];
      return [...all.filter(isMember), ...all.filter((row) => !isMember(row))];
    },
    [deviceId, type],
  );
  const { bar, narrow } = useNarrowing({ showCategory: false, placeholder: 'enter_search_content' });

  async function change(row: DeviceRecord, joins: boolean) {
    const [member, group] = joinsGroups
      ? [deviceId, row.cDevId ?? getDeviceCacheByDeviceId(row.uuid)?.cDevId]
      : [row.uuid, cDevId ?? getDeviceCacheByDeviceId(deviceId)?.cDevId];
    const isDone = await changeMembership(member, group ?? '', joins);
    if (isDone) {
      members.update((ids) => (joins ? [...ids, row.uuid] : ids.filter((id) => id !== row.uuid)));
      if (joins && joinsGroups) toast(t('success_add_to_group', { value1: row.name ?? '' }), 'center');
    } else if (isDone === false) toast(t(joins ? 'add_failed' : '删除失败'), 'center');
  }

  const loaded = rows.data && members.data;
  return (
    <BasePage headerTitle={t('combined_devicemanage')}>
      {bar}
      {loaded ? (
        <FlatList
          data={narrow(rows.data ?? [])}
          keyExtractor={({ uuid }) => uuid}
          keyboardShouldPersistTaps="handled"
          renderItem={({ item }) => <MemberRow device={item} isMember={!!members.data?.includes(item.uuid)} onChange={change} />}
          ListEmptyComponent={<CommonEmptyView type="device" title={t('no_data')} />}
          contentContainerStyle={styles.list}
        />
      ) : (
        <NotLoaded
          loading={rows.loading || members.loading}
          reload={() => {
            rows.reload();
            members.reload();
          }}
        />
      )}
    </BasePage>
  );
}

type RowProps = { device: DeviceRecord; isMember: boolean; onChange: (device: DeviceRecord, joins: boolean) => Promise<unknown> };

function MemberRow({ device, isMember, onChange }: RowProps) {
  const styles = useStyles();
  const t = useText();
  const [isBusy, setBusy] = useState(false);
  async function press() {
    if (isEditRefused()) return;
    setBusy(true);
    await onChange(device, !isMember);
    setBusy(false);
  }
  return (
    <Card role="group" aria-label={device.name}>
      <View style={styles.row}>
        <DeviceWords device={device} />
        {isBusy ? (
          <ScanSpinner />
        ) : (
          <RowButton filled quiet={isMember} label={t(isMember ? 'remove' : 'add')} onPress={() => void press()} />
        )}
      </View>
    </Card>
  );
}

const useStyles = makeStyles((_, size) => ({
  list: { width: '100%', maxWidth: size(1000), alignSelf: 'center', flexGrow: 1, paddingBottom: size(40) },
  row: { minHeight: size(120), paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(24) },
}));
