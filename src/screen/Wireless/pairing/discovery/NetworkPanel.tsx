import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { askText } from '#/common/ask/askText';
import { Sheet } from '#/common/ask/Sheet';
import { show } from '#/common/ask/show';
import { PopupFooter } from '#/common/button/PopupFooter';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { Card } from '#/common/list/Card';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { HeaderBar } from '#/common/page/HeaderBar';
import { HeaderBackButton } from '#/common/page/HeaderButtons';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow, useText } from '#/locales/text';
import { makeStyles, useLook } from '#/theme/theme';
import { NetworkRow } from '../../shared/NetworkRow';

type Networks = Awaited<ReturnType<typeof ServiceApi.getNetList>>;

/** Undefined after a failure, which the user has been told. */
export const loadNetworks = () =>
  ServiceApi.getNetList({}, { loading: true }).then(
    (networks) => networks ?? {},
    () => undefined,
  );

/** Gives the id of the chosen network, or nothing when the user went back. */
export const askNetwork = (networks: Networks) => show<string>((close) => <NetworkPanel first={networks} onAnswer={close} />).answer;

/** Gives the new list, if a network was created. */
async function createNetwork() {
  const netName = await askText({ title: textNow('新建网络'), required: true });
  if (netName === undefined) return undefined;
  return ServiceApi.createNetInfo({ netName }, { loading: true }).then(loadNetworks, () => undefined);
}

function NetworkPanel({ first, onAnswer }: { first: Networks; onAnswer: (netId?: string) => void }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useLook();
  const { bottom } = useSafeAreaInsets();
  const [{ list = [], canAdd }, setNetworks] = useState(first);
  const [tapped, setTapped] = useState<string>();
  const chosen = tapped ?? list[0]?.netId;
  const cancel = () => onAnswer();

  async function add() {
    const networks = await createNetwork();
    if (!networks) return;
    setNetworks(networks);
    setTapped(undefined);
  }

  return (
    <Sheet
      place="screen"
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
        {canAdd ? (
          <Card>
            <Press style={styles.add} onPress={add}>
              <AppIcon name="common_create" size={size(36)} color={theme.logo} />
              <Text style={styles.addLabel}>{t('新建网络')}</Text>
            </Press>
          </Card>
        ) : null}
        {list.length === 0 ? <CommonEmptyView type="net" /> : null}
      </ScrollView>
      {list.length > 0 ? <PopupFooter type="double" cancelPress={cancel} okPress={() => onAnswer(chosen)} /> : null}
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  list: { flexGrow: 1, paddingBottom: size(30) },
  add: { minHeight: size(100), flexDirection: 'row', alignItems: 'center', gap: size(16) },
  addLabel: { fontSize: size(28), color: theme.listTextMain },
}));
