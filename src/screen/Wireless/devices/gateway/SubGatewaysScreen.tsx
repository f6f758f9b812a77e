import { RowButton } from '#/common/button/RowButton';
import { SettingList } from '#/common/list/SettingList';
import { BasePage } from '#/common/page/BasePage';
import { NotLoaded } from '#/common/page/NotLoaded';
import { adminOnly } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText, type TextKey } from '#/locales/text';
import { push, type ParamsOf } from '#/navigation/goTo';
import type { SubGateway } from '#/service/host';
import { runAction } from '../../shared/runAction';
import { SectionTitle } from '../../shared/SectionTitle';
import { isBound } from './isBound';
import { GatewayRow } from './PartnerCard';

/** Binds other gateways to a main one, and unbinds them. */
export default function SubGatewaysScreen({ params: { deviceId } }: { params: ParamsOf<'WirelessQelGatewayList'> }) {
  const t = useText();
  const { data, loading, reload, update } = useLoad(
    async (options) => (await ServiceApi.getHostDetailInfo({ hostId: deviceId }, options))?.childHostInfo ?? [],
    [deviceId],
    { shows: 'networks' },
  );

  async function turn(subDeviceId: string, bound: boolean) {
    const [title, content, done]: TextKey[] = bound
      ? ['unbind', 'confirm_unbind_gateway', '解绑成功']
      : ['绑定', 'confirm_bind_gateway', 'bind_success'];
    const question = { title: t(title!), content: t(content!), okText: t('ok1'), cancelText: t('cancel') };
    const request = bound ? ServiceApi.removeSubGateway : ServiceApi.addSubGateway;
    if (await runAction({ question, call: () => request({ deviceId, subDeviceId }), done: t(done!) }))
      update((list) => list.map((each) => (each.hostId === subDeviceId ? { ...each, selected: bound ? 0 : 1 } : each)));
  }

  const section = (title: TextKey, gateways: SubGateway[]) =>
    gateways.length > 0 && (
      <>
        <SectionTitle title={t(title)} />
        {gateways.map(rowOf)}
      </>
    );

  function rowOf(gateway: SubGateway) {
    const { hostId, hostName } = gateway;
    const bound = isBound(gateway);
    return (
      <GatewayRow
        key={hostId}
        title={hostName || hostId || '--'}
        detail={gateway.roomName || t('未分配')}
        onPress={hostId ? () => push('WirelessQelGetewayScreen', { deviceId: hostId, deviceName: hostName }) : undefined}
      >
        {hostId ? (
          <RowButton filled quiet={bound} label={t(bound ? 'unbind' : '绑定')} onPress={adminOnly(() => turn(hostId, bound))} />
        ) : null}
      </GatewayRow>
    );
  }

  return (
    <BasePage headerTitle={t('gateway_list')}>
      {data ? (
        <SettingList
          groups={[
            section('bound_gateways', data.filter(isBound)),
            section(
              'unbound_gateways',
              data.filter((each) => !isBound(each)),
            ),
          ]}
        />
      ) : (
        <NotLoaded loading={loading} reload={reload} />
      )}
    </BasePage>
  );
}
