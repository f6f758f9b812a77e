import { RowButton } from '#/common/button/RowButton';
import { SettingCard, SettingList } from '#/common/list/SettingList';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useLoad } from '#/core/loading/useLoad';
import type { CallOptions } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import type { IncDecBinding } from '#/service/device';
import { useTheme } from '#/theme/theme';
import { deviceBinding, useBinding } from './kit/binding';
import { DeviceLine } from './kit/DeviceLine';
import { headingRow } from './kit/rows';

const loadKeys = async (deviceId: string, options?: CallOptions) =>
  (await ServiceApi.getIncDecBindMapList({ deviceId }, options)).list ?? [];

export default function IncDecBindScreen({ params: { deviceId } }: { params: ParamsOf<'IncDecBindScreen'> }) {
  const t = useText();
  const keys = useLoad((options) => loadKeys(deviceId, options), [deviceId], { shows: 'bindings' });
  if (!keys.data) return <NotLoaded {...keys} />;
  if (keys.data.length === 0) return <CommonEmptyView type="common" title={t('no_data')} />;
  return (
    <SettingList
      groups={keys.data.map((entry, index) => (
        <KeyCard key={index} heading={index === 0 ? t('combined_device_bind') : undefined} deviceId={deviceId} entry={entry} />
      ))}
    />
  );
}

type Props = { heading?: string; deviceId: string; entry: IncDecBinding };

function KeyCard({ heading, deviceId, entry }: Props) {
  const t = useText();
  const { theme } = useTheme();
  const { funNo, funNoName = '', bindKey, bindKeyName = '', bindType, bindedList = [] } = entry;
  const { add, remove } = useBinding({
    async boundNow() {
      const keys = await loadKeys(deviceId, { fresh: true });
      return keys.find((key) => key.funNo === funNo && key.bindKey === bindKey && key.bindType === bindType)?.bindedList;
    },
    ...deviceBinding({ deviceId, bindType, bindKey, actionFunNo: funNo }),
  });
  return (
    <SettingCard
      title={heading}
      rows={[
        headingRow(funNoName + bindKeyName),
        ...bindedList.map((device) => (
          <DeviceLine key={device.uuid} device={device}>
            <RowButton label={t('unbind')} of={device.name} onPress={() => remove(device.uuid)} />
          </DeviceLine>
        )),
        { title: t('combined_add_bind'), icon: 'common_add', iconColor: theme.logo, arrow: false, onPress: add },
      ]}
    />
  );
}
