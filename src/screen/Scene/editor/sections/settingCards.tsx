import { SceneIcon } from '#/common/display/icons';
import { LabeledInput } from '#/common/input/LabeledInput';
import { SettingCard } from '#/common/list/SettingList';
import { choose } from '#/common/overlay/choose';
import { pickPositions } from '#/common/overlay/pickPositions';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import { selectRoom } from '#/screen/Pick/selectRoom';
import type { SceneForm } from '#/service/ai.types';
import { useTheme } from '#/theme/theme';
import { sceneKindOf } from '../form/sceneKinds';
import { cyclesText, intervalText, selectHoldTime, selectIntervalTime, selectLoopCount } from '../form/wheels';

type Props = { form: SceneForm; set: (fields: Partial<SceneForm>) => void };

export function NameCard({ form: { sceneName, sceneType, clientClick, structId, structName, iconIndex }, set }: Props) {
  const t = useText();
  const { size } = useTheme();

  async function chooseTriggerType() {
    const options = [
      { label: t('manual_click'), value: 1 },
      { label: t('combined_auto_trigger'), value: 0 },
    ];
    const chosen = await choose(t('combined_trigger_type'), options);
    if (chosen !== undefined) set({ clientClick: chosen });
  }

  async function chooseIcon() {
    const chosen = await askScreen('SceneIconSelectScreen', { iconIndex });
    if (chosen) set({ iconIndex: chosen });
  }

  return (
    <SettingCard
      rows={[
        <LabeledInput
          key="name"
          label={t('combined_scene_name')}
          placeholder={t('enter_scene_name')}
          value={sceneName}
          style={{ textAlign: 'right' }}
          onChangeText={(text) => set({ sceneName: text })}
        />,
        sceneKindOf(sceneType).triggerType && {
          title: t('combined_trigger_type'),
          value: t(clientClick === 1 ? 'manual' : 'mode_auto'),
          onPress: () => void chooseTriggerType(),
        },
        {
          title: t('room_from'),
          value: structName || t('please_select_room'),
          onPress: () => void selectRoom(structId, (room) => set(room)),
        },
        {
          title: t('scene_icon'),
          value: iconIndex ? undefined : t('combined_please_select_icon'),
          children: iconIndex ? <SceneIcon name={iconIndex} size={size(50)} /> : null,
          onPress: () => void chooseIcon(),
        },
      ]}
    />
  );
}

export function GatewayCard({ form: { netDeviceId, netDeviceName }, set }: Props) {
  const t = useText();
  const { data, failed, reload } = useLoad(() => ServiceApi.getSupportDistributeHost());
  const hosts = data?.list ?? [];

  function select() {
    if (failed) return reload();
    const start = hosts.findIndex(({ uuid }) => uuid === netDeviceId);
    void pickPositions(
      t('combined_select_gateway'),
      [start],
      hosts.map(({ name }) => name),
      ([row = -1]) => {
        const host = hosts[row];
        if (host) set({ netDeviceId: host.uuid, netDeviceName: host.name });
      },
    );
  }

  return <SettingCard rows={[{ title: t('gateway'), value: netDeviceName || t('combined_please_select_gateway'), onPress: select }]} />;
}

/** The switching time of a switch scene, and the cycles of a loop. */
export function TimingCards({ form: { sceneType, holdTime, intervalTime, loopCount }, set }: Props) {
  const t = useText();
  const kind = sceneKindOf(sceneType);
  const rows = [
    kind.holdTime && {
      title: t('switching_time'),
      value: t('scene_switch_time_value', { count: Math.floor(holdTime / 1000) }),
      onPress: () => selectHoldTime(holdTime, (ms) => set({ holdTime: ms })),
    },
    kind.loop && {
      title: t('time_between_cycles'),
      value: intervalText(t, intervalTime),
      onPress: () => selectIntervalTime(intervalTime, (ms) => set({ intervalTime: ms })),
    },
    kind.loop && {
      title: t('number_cycles'),
      value: loopCount === -1 ? t('infinite') : cyclesText(t, loopCount || 1),
      onPress: () => selectLoopCount(loopCount, (count) => set({ loopCount: count })),
    },
  ];
  return rows.map((row, index) => <SettingCard key={index} rows={[row]} />);
}

export function SwitchesCard({ form: { sceneType, notifyStatus, sceneStatus }, set }: Props) {
  const t = useText();
  const { notice, enable } = sceneKindOf(sceneType);
  return (
    <SettingCard
      rows={[
        notice && { title: t('message_push'), toggle: { value: notifyStatus === 1, onChange: (on) => set({ notifyStatus: Number(on) }) } },
        enable && { title: t('enable'), toggle: { value: sceneStatus === 1, onChange: (on) => set({ sceneStatus: Number(on) }) } },
      ]}
    />
  );
}
