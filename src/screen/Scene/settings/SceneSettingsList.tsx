import { SettingList } from '#/common/list/SettingList';
import { BasePage } from '#/common/page/BasePage';
import { adminOnly } from '#/core/home/rights';
import { getScene, updateSceneCache, useScene } from '#/core/home/scenes';
import { useDevice } from '#/core/home/useDevice';
import { useLoad } from '#/core/loading/useLoad';
import { useOptimisticSwitch } from '#/core/loading/useOptimisticSwitch';
import { ServiceApi } from '#/core/request/ServiceApi';
import { isAccepted } from '#/core/request/accepted';
import { useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { RowKind } from '#/screen/Pick/records/options';
import type { SceneTarget } from '#/service/ai.types';
import { SceneTypeEnum } from '#/service/kinds';
import type { SceneRecord } from '#/service/records';
import { FromType } from '../editor/form/enums';

const DEVICE_LINK = 'zqv://device/info?dId=';

/** The settings of one scene. */
export default function SceneSettingsList({ params: { sceneId } }: { params: ParamsOf<'SceneSettingsList'> }) {
  const t = useText();
  // The home's list lacks the scenes of a key or a timer.
  const unlisted = useLoad(async () => (sceneId && !getScene(sceneId) ? ServiceApi.getSceneDetail({ sceneId }) : undefined), [sceneId]);
  const scene = useScene(sceneId, unlisted.data);
  const jumpDeviceId = scene.jumpUrl?.split('dId=')[1];
  const jumpDevice = useDevice(jumpDeviceId);

  function store(fields: Partial<SceneRecord>) {
    const cached = getScene(sceneId);
    if (cached) updateSceneCache({ ...cached, ...fields }, true);
    unlisted.update((loaded) => loaded && { ...loaded, ...fields });
  }

  const voice = useOptimisticSwitch(!!scene.forbidVoice, async (forbidVoice) => {
    if (await isAccepted(ServiceApi.setSceneForbidVoiceStatus({ sceneId, forbidVoiceStatus: Number(forbidVoice) }))) store({ forbidVoice });
  });

  async function pickJumpDevice() {
    const offer = { type: RowKind.device, sceneType: SceneTypeEnum.Default, fromType: FromType.Action, singleSelect: true, jumpDeviceId };
    const texts = { title: t('select_device'), placeholderText: t('enter_device_name') };
    const urlOf = ([device]: SceneTarget[]) => (device ? DEVICE_LINK + device.uuid : '');
    const chosen = await askScreen(
      'AutoSceneConditionSelectScreen',
      { ...offer, ...texts },
      { accepts: (targets) => isAccepted(ServiceApi.updateSceneTriggerJumpAppUrl({ sceneId, url: urlOf(targets) })) },
    );
    if (chosen) store({ jumpUrl: urlOf(chosen) });
  }

  const rows = [
    { title: t('log'), onPress: () => goTo('SceneLogScreen', { sceneId }) },
    { title: t('aliases'), onPress: () => goTo('VoiceName', { sceneId }) },
    { title: t('combined_disable_voice'), toggle: { ...voice, onChange: adminOnly(voice.onChange) }, disabled: !scene.uuid },
    {
      title: t('combined_jumpopen_page'),
      value: jumpDevice.name || t('unselected'),
      disabled: !scene.uuid,
      onPress: adminOnly(pickJumpDevice),
    },
  ];
  return (
    <BasePage headerTitle={t('scene_settings')} showEmpty={!sceneId}>
      <SettingList groups={[{ rows }]} />
    </BasePage>
  );
}
