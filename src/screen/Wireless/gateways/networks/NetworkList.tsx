import { ScrollView } from 'react-native';
import { Card } from '#/common/list/Card';
import { SwipeRow } from '#/common/list/SwipeRow';
import { askText } from '#/common/overlay/askText';
import { confirm } from '#/common/overlay/confirm';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { WirelessNet } from '#/service/wireless';
import { makeStyles } from '#/theme/theme';
import { AddCard } from '../../shared/AddCard';
import { createNetwork } from '../../shared/createNetwork';
import { NetworkRow } from '../../shared/NetworkRow';

/** The home's Thread networks, which can be renamed, deleted and added to. With `onChoose` one can be chosen, too. */
export function NetworkList({ chosen, onChoose }: { chosen?: string; onChoose?: (netId: string) => void }) {
  const styles = useStyles();
  const t = useText();
  const { data, loading, reload } = useLoad((options) => ServiceApi.getNetList({}, options), [], { shows: ['networks', 'devices'] });

  async function rename({ netId, name }: WirelessNet) {
    const netName = await askText({ title: t('重命名'), value: name, required: true });
    if (netName !== undefined) await isAccepted(ServiceApi.modifyNetName({ netId, netName }));
  }

  async function remove({ netId, name = '' }: WirelessNet) {
    const content = [t('whether_to_delete'), name].join(' ');
    if (await confirm({ title: t('combined_delete_network'), content, okText: t('ok1'), danger: true }))
      if ((await isAccepted(ServiceApi.delNet({ netId }))) && netId === chosen) onChoose?.('');
  }

  if (!data) return <NotLoaded loading={loading} reload={reload} />;
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {data.list?.map((network) => (
        <Card key={network.netId} style={styles.card}>
          <SwipeRow
            name={network.name ?? network.netId}
            style={styles.row}
            right={[
              { text: t('重命名'), onPress: () => void rename(network) },
              { text: t('delete'), type: 'delete', onPress: () => void remove(network) },
            ]}
          >
            <NetworkRow network={network} chosen={network.netId === chosen} onPress={onChoose && (() => onChoose(network.netId))} />
          </SwipeRow>
        </Card>
      ))}
      <AddCard label={t('添加网络')} onPress={() => void createNetwork()} />
    </ScrollView>
  );
}

const useStyles = makeStyles((_, size) => ({
  list: { width: '100%', maxWidth: size(1000), alignSelf: 'center', paddingBottom: size(40) },
  card: { paddingLeft: 0 },
  row: { paddingLeft: size(30) },
}));
