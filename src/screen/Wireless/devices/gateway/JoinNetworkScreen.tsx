import { ScrollView, Text } from 'react-native';
import { Button } from '#/common/button/Button';
import { RowButton } from '#/common/button/RowButton';
import { Card } from '#/common/list/Card';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { NotLoaded } from '#/common/page/NotLoaded';
import { adminOnly } from '#/core/home/rights';
import { useDevice } from '#/core/home/useDevice';
import { useLoad, type LoadOptions } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { makeStyles } from '#/theme/theme';
import { createNetwork } from '../../shared/createNetwork';
import { NetworkRow } from '../../shared/NetworkRow';
import { runAction } from '../../shared/runAction';
import { SectionTitle } from '../../shared/SectionTitle';

/**
 * Gateway and networks are told apart by the network's key, which is a secret. It is therefore requested here, and never travels
 * as a parameter of the route.
 */
async function load(hostId: string, options: LoadOptions) {
  const [gateway, networks] = await Promise.all([ServiceApi.getHostDetailInfo({ hostId }, options), ServiceApi.getNetList({}, options)]);
  const { netName, networkKey = '' } = gateway?.threadDetail?.wirelessNetInfo ?? {};
  const others = networks.list?.filter((network) => (network.networkKey ?? '') !== networkKey) ?? [];
  return { netName, others, canAdd: networks.canAdd !== false };
}

/** Moves a gateway into another Thread network. */
export default function JoinNetworkScreen({ params: { deviceId, deviceName } }: { params: ParamsOf<'WirelessQelGatewayNetList'> }) {
  const styles = useStyles();
  const t = useText();
  const leave = useLeave();
  const gatewayName = useDevice(deviceId).name || deviceName;
  const { data, loading, reload } = useLoad((options) => load(deviceId, options), [deviceId], { shows: 'networks' });

  async function join(netId: string) {
    const question = { title: t('join'), content: t('confirm_join_network'), okText: t('ok1'), cancelText: t('cancel') };
    const call = () => ServiceApi.joinNetwork({ deviceId, netId });
    if (await runAction({ question, call, done: t('join_success') })) leave();
  }

  async function add() {
    if (await createNetwork('添加网络')) toast(t('add_success'));
  }

  const current = { netId: '', name: data?.netName || t('no_network'), hostId: deviceId, hostName: gatewayName };
  return (
    <BasePage bottomSafe headerTitle={t('网络归属')}>
      {data ? (
        <>
          <ScrollView contentContainerStyle={styles.list}>
            <Card>
              <NetworkRow network={current}>
                <Text style={styles.current}>{t('current_network')}</Text>
              </NetworkRow>
            </Card>
            {data.others.length > 0 ? <SectionTitle title={t('网络')} /> : null}
            {data.others.map((network) => (
              <Card key={network.netId}>
                <NetworkRow network={network}>
                  <RowButton filled label={t('join_network')} onPress={adminOnly(() => join(network.netId))} />
                </NetworkRow>
              </Card>
            ))}
          </ScrollView>
          <Button label={t('添加网络')} disabled={!data.canAdd} dimmed={!data.canAdd} style={styles.button} onPress={() => void add()} />
        </>
      ) : (
        <NotLoaded loading={loading} reload={reload} />
      )}
    </BasePage>
  );
}

const useStyles = makeStyles((theme, size) => ({
  list: { width: '100%', maxWidth: size(1000), alignSelf: 'center', paddingBottom: size(40) },
  current: { fontSize: size(24), color: theme.musicTabSelectText },
  button: { marginVertical: size(18) },
}));
