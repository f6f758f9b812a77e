import { useState } from 'react';
import { Button } from '#/common/button/Button';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { NotLoaded } from '#/common/page/NotLoaded';
import { checkTrueOrFalse } from '#/core/format/check';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { DeviceSceneSelectList } from '#/screen/Pick/records/DeviceSceneSelectList';
import { SelectAll } from '#/screen/Pick/records/SelectAll';
import { allTicked } from '#/screen/Pick/records/selection';
import { useSelection } from '#/screen/Pick/records/useSelection';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { useNarrowing } from '../../shared/useNarrowing';
import { showSync } from './GatewaySyncProgress';

/** Hands devices to a gateway: those that it lacks, or with `again` those that it has. */
export default function SyncScreen({ params }: { params: ParamsOf<'WirelessQelGatewayWaitSyncList'> }) {
  const t = useText();
  const { deviceId } = params;
  const again = checkTrueOrFalse(params.again);
  const [round, setRound] = useState(0);
  const { data, loading, reload } = useLoad(
    async () => (await ServiceApi.getSyncDeviceList({ hostId: deviceId, sync: again })).list ?? [],
    [deviceId, again],
  );

  function finish() {
    setRound(round + 1);
    reload();
  }
  return (
    <BasePage bottomSafe headerTitle={t(again ? 'resynchronize' : 'unsynced_devices')}>
      {data ? (
        // A finished run leaves nothing ticked.
        <Choice key={round} gatewayId={deviceId} devices={data} loading={loading} reload={reload} onFinish={finish} />
      ) : (
        <NotLoaded loading={loading} reload={reload} />
      )}
    </BasePage>
  );
}

type Props = { gatewayId: string; devices: DeviceRecord[]; loading: boolean; reload: () => void; onFinish: () => void };

function Choice({ gatewayId, devices, loading, reload, onFinish }: Props) {
  const styles = useStyles();
  const t = useText();
  const { bar, query, narrow } = useNarrowing();
  const { ids, tap, selectAll } = useSelection(devices, {});
  const shown = narrow(devices);

  function sync() {
    const chosen = devices.filter(({ uuid }) => ids.has(uuid));
    if (chosen.length > 0) showSync(gatewayId, chosen, onFinish);
    else toast(t('please_select_device'));
  }
  return (
    <>
      {bar}
      {shown.length > 0 ? <SelectAll ticked={allTicked(ids, shown)} count={ids.size} onPress={() => selectAll(shown)} /> : null}
      <DeviceSceneSelectList dataList={shown} query={query} ids={ids} refreshing={loading} onRefresh={reload} onPress={tap} />
      <Button label={t('one_tap_sync')} style={styles.button} onPress={sync} />
    </>
  );
}

const useStyles = makeStyles((_, size) => ({ button: { marginVertical: size(18) } }));
