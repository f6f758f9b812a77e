import { useState } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PopupFooter } from '#/common/button/PopupFooter';
import { Card } from '#/common/list/Card';
import { Sheet } from '#/common/overlay/Sheet';
import { show } from '#/common/overlay/show';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { HeaderBar } from '#/common/page/HeaderBar';
import { HeaderBackButton } from '#/common/page/HeaderButtons';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { AddCard } from '../../shared/AddCard';
import { createNetwork } from '../../shared/createNetwork';
import { NetworkRow } from '../../shared/NetworkRow';

type Networks = Awaited<ReturnType<typeof ServiceApi.getNetList>>;

/** Undefined after a failure, which the user has been told. */
export const loadNetworks = () =>
  ServiceApi.getNetList({}, { loading: true }).then(
    (networks) => networks,
    () => undefined,
  );

/** Gives the id of the chosen network, or nothing when the user went back. */
export const askNetwork = (networks: Networks) => show<string>((close) => <NetworkPanel first={networks} onAnswer={close} />).answer;

function NetworkPanel({ first, onAnswer }: { first: Networks; onAnswer: (netId?: string) => void }) {
  const styles = useStyles();
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  const [{ list = [], canAdd }, setNetworks] = useState(first);
  const [tapped, setTapped] = useState<string>();
  const chosen = tapped ?? list[0]?.netId;
  const cancel = () => onAnswer();

  async function add() {
    const networks = (await createNetwork()) && (await loadNetworks());
    if (!networks) return;
    setNetworks(networks);
    setTapped(undefined);
  }

  return (
    <Sheet
      position="screen"
      name={t('选择网络')}
      style={{ paddingBottom: bottom }}
      header={<HeaderBar title={t('选择网络')} left={<HeaderBackButton onPress={cancel} />} />}
    >
      <ScrollView contentContainerStyle={styles.list}>
        {list.map((network) => (
          <Card key={network.netId}>
            <NetworkRow network={network} chosen={network.netId === chosen} onPress={() => setTapped(network.netId)} />
          </Card>
        ))}
        {canAdd ? <AddCard label={t('新建网络')} onPress={add} /> : null}
        {list.length === 0 ? <CommonEmptyView type="net" title={t(canAdd ? 'add_network_first' : 'no_data')} /> : null}
      </ScrollView>
      {list.length > 0 ? <PopupFooter type="double" cancelPress={cancel} okPress={() => onAnswer(chosen)} /> : null}
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  list: { flexGrow: 1, paddingBottom: size(30) },
}));
