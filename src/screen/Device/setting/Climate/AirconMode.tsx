import { DragFloatButton } from '#/common/button/DragFloatButton';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { SwipeRow, type SwipeAction } from '#/common/list/SwipeRow';
import { choose } from '#/common/overlay/choose';
import { confirm } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { wholeDeviceList } from '#/core/home/refresh';
import { adminOnly } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { findOutcome } from '#/core/request/findOutcome';
import { ServiceApi } from '#/core/request/ServiceApi';
import { RECOMMENDED } from '#/device/climateRules';
import { useText } from '#/locales/text';
import { push, type ParamsOf } from '#/navigation/goTo';
import { selectRecords } from '#/screen/Pick/selectRecords';
import { CategoryEnum } from '#/service/kinds';
import { aiModeApi, climateKindOf } from '../../panel/Climate/shared/aiModeApi';
import { SettingRowsPage } from '../kit/SettingRows';
import { chooseSensors } from './sectionRows';

/** The sensor that a mode of floor heating or fresh air relies on. */
const sensors: Partial<Record<string, { fun: 'person' | 'hum'; text: 'human_sensor' | 'humidity_sensor' }>> = {
  eco: { fun: 'person', text: 'human_sensor' },
  comfort: { fun: 'hum', text: 'humidity_sensor' },
};

const otherAirConditioners = async (deviceId: string) =>
  (await wholeDeviceList()).filter(
    ({ uuid, categoryId, pageType }) => uuid !== deviceId && categoryId === CategoryEnum.air_con && pageType === 'defaultaircon',
  );

/** The rule sets of one AI mode: the recommended one and the user's own, of which one is in force. */
export default function AirconMode({ params: { deviceId, mode, pageType } }: { params: ParamsOf<'AirconMode'> }) {
  const t = useText();
  const oneAtATime = useOneAtATime();
  const kind = climateKindOf(pageType);
  const api = aiModeApi(kind);
  const source = useLoad((options) => api.config({ deviceId, mode }, options), [kind, deviceId, mode], { shows: 'climateRules' });
  const { data: config } = source;
  // The request shows the loading overlay.
  if (!config) return source.loading ? null : <NotLoaded {...source} />;

  const change = (request: () => Promise<unknown>) => oneAtATime(() => isAccepted(request()));
  const follow = (modeId: string) => change(() => api.chooseRuleSet({ deviceId, modeId, mode }));

  function openEditor(id: string, title: string, showSettingBtn = false) {
    const opened = { pageType: kind, title, deviceId, mode, id };
    if (mode === 'sleep') push('SleepMode', opened);
    else push('AddMode', { ...opened, showSettingBtn });
  }

  async function copy(modeId: string) {
    const target = await choose(t('copy'), [
      { label: t('coop_to_current_device'), value: 'here' },
      { label: t('coop_to_other_device'), value: 'elsewhere' },
    ]);
    const ifLost = findOutcome(async () => {
      const { modes = [] } = await api.config({ deviceId, mode }, { silent: true, fresh: true });
      return modes.some(({ id }) => !config?.modes?.some((known) => known.id === id)) ? {} : undefined;
    });
    if (target === 'here' && (await isAccepted(ServiceApi.copyAirConAiMode({ modeId, body: [deviceId] }, { ifLost }))))
      toast(t('combined_copy_successfully'));
    if (target !== 'elsewhere') return;
    const copied = await selectRecords({
      fetchAllData: () => otherAirConditioners(deviceId),
      save: (_rows, ids) => ids.length > 0 && ServiceApi.copyAirConAiMode({ modeId, body: ids }, { silent: true }),
      showAllSelect: true,
      showFilter: true,
      notshowCategory: true,
    });
    if (copied?.ids.length) toast(t('combined_copy_successfully'));
  }

  async function remove(id: string, modeName: string) {
    if (!(await confirm({ title: modeName, content: t('confirm_delete'), danger: true }))) return;
    // One operation deletes the rule sets of all three kinds.
    change(() => ServiceApi.delAirConAiMode({ id }));
  }

  const ruleSetRow = (id: string, name: string, actions: SwipeAction[], onOff: () => void) => (
    <SwipeRow key={id} name={name} right={actions} buttonWidth={130}>
      <ListSettingItem
        title={name}
        toggle={{ value: config.modeId === id, onChange: adminOnly((on: boolean) => (on ? follow(id) : onOff())) }}
      />
    </SwipeRow>
  );
  const recommendedName = t('combined_recommend_mode');
  const recommended = ruleSetRow(
    RECOMMENDED,
    recommendedName,
    [{ text: t('look_up'), type: 'primary', onPress: () => openEditor(RECOMMENDED, recommendedName) }],
    () => toast(t('recommended_not_turn_off')),
  );
  const hasIntervals = kind === 'aircon' && (mode === 'eco' || mode === 'auto');
  const customRows = (config.modes ?? []).map(({ id, modeName = '' }) =>
    ruleSetRow(
      id,
      modeName,
      [
        { text: t('edit'), type: 'primary', onPress: adminOnly(() => openEditor(id, t('combined_edit_custom_mode'), hasIntervals)) },
        { text: t('copy'), onPress: adminOnly(() => copy(id)) },
        { text: t('delete'), type: 'delete', onPress: adminOnly(() => remove(id, modeName)) },
      ],
      () => follow(RECOMMENDED),
    ),
  );

  const sensor = kind === 'aircon' ? undefined : sensors[mode];
  async function chooseSensor(fun: 'person' | 'hum') {
    const boundId = config?.[`${fun}DeviceId`];
    await chooseSensors({ kind, deviceId, mode, fun, bound: boundId ? [boundId] : [] });
  }

  return (
    <>
      <SettingRowsPage
        device={{}}
        groups={[
          sensor && {
            rows: [
              {
                title: t(sensor.text),
                value: config[`${sensor.fun}DeviceName`],
                onPress: () => oneAtATime(() => chooseSensor(sensor.fun)),
              },
            ],
          },
          { title: recommendedName, rows: [recommended] },
          { title: t('combined_custom_mode'), rows: customRows },
        ]}
      />
      <DragFloatButton onClick={adminOnly(() => openEditor('', t(mode === 'sleep' ? 'combined_edit_custom_mode' : 'new_custom_mode')))} />
    </>
  );
}
