import { useState } from 'react';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { LabeledInput } from '#/common/input/LabeledInput';
import { SettingList } from '#/common/list/SettingList';
import { choose } from '#/common/overlay/choose';
import { BasePage } from '#/common/page/BasePage';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useCreation } from '#/core/loading/useCreation';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { useUnsavedDraft } from '#/navigation/useUnsavedDraft';
import { selectRoom } from '#/screen/Pick/selectRoom';
import type { CombineDeviceAddForm, CombineProp, CombineType } from '#/service/wireless';

/** The service needs a moment before it lists a new one. */
const SETTLE_MS = 5000;

/** Makes a device out of an endpoint of the one that carries it. */
export default function AddCombinedDeviceScreen({ params }: { params: ParamsOf<'WirelessDeviceAddCombinationScreen'> }) {
  const t = useText();
  const { deviceId } = params;
  const answer = useAnswer<'WirelessDeviceAddCombinationScreen'>();
  const oneAtATime = useOneAtATime();
  const { data, loading, reload } = useLoad(() => ServiceApi.getWirelessCombineDeviceAddForm({ parentDeviceId: deviceId }), [deviceId]);
  const [changes, setChanges] = useState<CombineDeviceAddForm>({});
  useUnsavedDraft(changes);
  const create = useCreation(
    async (options) => {
      const { deviceList = [] } = await ServiceApi.wirelessGetChildDevices({ deviceId }, options);
      return deviceList.map(({ uuid, name }) => ({ id: uuid, name }));
    },
    { settleMs: SETTLE_MS },
  );
  if (!data)
    return (
      <BasePage headerTitle={t('add_device')}>
        <NotLoaded loading={loading} reload={reload} />
      </BasePage>
    );

  const form = { ...data, ...changes };
  const set = (change: CombineDeviceAddForm) => setChanges((last) => ({ ...last, ...change }));

  async function chooseType(types: CombineType[]) {
    const type = await choose(
      t('combined_select_type'),
      types.map((each) => ({ label: `${each.name}(${each.endpointId})`, value: each })),
      { titled: true },
    );
    if (!type) return;
    const { props, appDeviceTypeId, name: appDeviceTypeName, endpointId } = type;
    set({ props, appDeviceTypeId, appDeviceTypeName, endpointId });
  }

  async function chooseValue(prop: CombineProp) {
    const options = Object.entries(prop.mapSelect ?? {}).map(([value, label]) => ({ value, label }));
    const value = options.length > 0 ? await choose(prop.keyName, options, { titled: true }) : undefined;
    if (value === undefined) return;
    const next = { ...prop, value, valueName: prop.mapSelect?.[value] };
    set({ props: form.props?.map((each) => (each === prop ? next : each)) });
  }

  async function add() {
    const isAdded = await create({ ...form, name: form.name ?? '' }, async (options) =>
      ServiceApi.addWirelessCombineDevice({ body: form }, options),
    );
    if (isAdded) await answer(true);
  }

  const types = form.appDeviceTypes ?? [];
  return (
    <BasePage headerTitle={t('add_device')}>
      <SettingList
        groups={[
          {
            rows: [
              <LabeledInput
                key="name"
                label={t('device_name')}
                placeholder={t('enter_device_name')}
                value={form.name ?? ''}
                onChangeText={(name) => set({ name })}
              />,
              {
                title: t('room_from'),
                value: form.structName || t('select_room'),
                arrow: 'down',
                onPress: () => void selectRoom(form.structId, ({ structId, structName }) => set({ structId, structName })),
              },
              types.length > 0 && {
                title: t('combined_select_type'),
                value: form.appDeviceTypeName || t('combined_select_type'),
                arrow: 'down',
                onPress: () => void chooseType(types),
              },
            ],
          },
          {
            rows: (form.props ?? []).map((prop) => ({
              title: prop.keyName,
              value: prop.valueName,
              ...(prop.canModify ? { arrow: 'down' as const, onPress: () => void chooseValue(prop) } : undefined),
            })),
          },
        ]}
      >
        <Button label={t('add_device')} onPress={() => oneAtATime(add)} />
      </SettingList>
    </BasePage>
  );
}
