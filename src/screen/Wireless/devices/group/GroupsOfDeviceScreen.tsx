import { ScrollView } from 'react-native';
import { Button } from '#/common/button/Button';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { CommonImage } from '#/common/display/CommonImage';
import { Card } from '#/common/list/Card';
import { confirm } from '#/common/overlay/confirm';
import { Loading } from '#/common/overlay/Loading';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { isEditRefused } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { push, type ParamsOf } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { DeviceWords } from '../../shared/DeviceWords';
import { changeMembership } from './membership';

/** The groups to which a device belongs. */
export default function GroupsOfDeviceScreen({ params: { deviceId, cDevId } }: { params: ParamsOf<'WirelessGroupManagerScreen'> }) {
  const styles = useStyles();
  const t = useText();
  const oneAtATime = useOneAtATime();
  const { data, loading, reload, update } = useLoad(
    async (options) => (await ServiceApi.getGroupDevices({ deviceId }, options)).deviceList ?? [],
    [deviceId],
    { shows: 'groups' },
  );

  async function leaveGroup({ uuid, cDevId: group = '' }: DeviceRecord) {
    if (isEditRefused()) return;
    if (!(await confirm({ title: t('hint'), content: t('confirm_delete'), danger: true }))) return;
    const overlay = Loading.show();
    const hasLeft = await changeMembership(deviceId, group, false);
    overlay.close();
    if (hasLeft) update((groups) => groups.filter((each) => each.uuid !== uuid));
    if (hasLeft !== undefined) toast(t(hasLeft ? 'del_success' : '删除失败'), 'center');
  }

  const join = () => push('WirelessGroupSelectScreen', { deviceId, cDevId, type: 'group' });

  function body() {
    if (!data) return <NotLoaded loading={loading} reload={reload} />;
    if (data.length === 0) return <CommonEmptyView type="device" title={t('no_data')} onPicture={join} />;
    return (
      <ScrollView contentContainerStyle={styles.list}>
        {data.map((group) => (
          <Card key={group.uuid}>
            <Press aria-label={`${t('remove')}: ${group.name}`} style={styles.row} onPress={() => oneAtATime(() => leaveGroup(group))}>
              <CommonImage name="wireless/delete" style={styles.mark} />
              <DeviceWords device={group} />
            </Press>
          </Card>
        ))}
      </ScrollView>
    );
  }
  return (
    <BasePage bottomSafe headerTitle={t('所属设备组')}>
      {body()}
      <Button label={t('加入设备组')} style={styles.button} onPress={join} />
    </BasePage>
  );
}

const useStyles = makeStyles((_, size) => ({
  list: { width: '100%', maxWidth: size(1000), alignSelf: 'center', paddingBottom: size(30) },
  row: { minHeight: size(140), paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(24) },
  mark: { width: size(44), height: size(44) },
  button: { marginVertical: size(18) },
}));
