import { useOneAtATime } from '#/common/button/useOneAtATime';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { FUNCTION_BUTTON, offeredShortcuts, SCENE_BUTTON, shortcutId } from '#/device/remoteShortcuts';
import { shortcutChanges } from '#/device/shortcutChoice';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { useLeave } from '#/navigation/useLeave';
import { DeviceSceneSelectList } from '#/screen/Pick/records/DeviceSceneSelectList';
import { RowKind, type PickRow } from '#/screen/Pick/records/options';
import { useSelection } from '#/screen/Pick/records/useSelection';
import type { SelfButton } from '#/service/panel.types';
import { useRouteHost } from '../../music/useRouteHost';

const sceneButton = ({ uuid, name = '', iconIndex = '' }: PickRow): SelfButton => ({
  btnType: SCENE_BUTTON,
  btnKey: uuid,
  btnVal: uuid,
  btnName: name,
  uuid,
  name,
  iconIndex: String(iconIndex),
});

/** Chooses which functions, or which scenes, are shortcuts of a player or a TV. */
export default function VideoAddSelfButton({ params }: { params: ParamsOf<'VideoAddSelfButton'> }) {
  const { homeDeviceId } = params;
  const t = useText();
  const oneAtATime = useOneAtATime();
  const leave = useLeave();
  const device = useRouteHost(homeDeviceId);
  const ofScenes = Number(params.btnType ?? SCENE_BUTTON) !== FUNCTION_BUTTON;

  // The present buttons are asked for, not handed over: another phone may have changed them.
  const { data, loading, reload } = useLoad(async () => {
    const [stored, scenes] = await Promise.all([
      ServiceApi.getDeviceSelfBtns({ homeDeviceId }),
      ofScenes ? ServiceApi.getDeviceSelectSelfBtns({ homeDeviceId, btnType: SCENE_BUTTON }) : [],
    ]);
    return { present: stored.list ?? [], scenes: scenes };
  }, [homeDeviceId, ofScenes]);

  const { present = [], scenes = [] } = data ?? {};
  const offered = ofScenes ? scenes.map(sceneButton) : offeredShortcuts(device, t);
  const rows: readonly PickRow[] = ofScenes
    ? scenes
    : offered.map((button) => ({ uuid: shortcutId(button), name: button.btnName, iconIndex: button.iconIndex }));
  const offeredIds = new Set(rows.map(({ uuid }) => uuid));
  const { ids, tap } = useSelection(data ? rows : [], {
    selectedValue: present.map(shortcutId).filter((id) => offeredIds.has(id)),
  });

  async function save() {
    if (!data) return;
    const { add, remove, leavesNone } = shortcutChanges(offered, ids, present);
    if (leavesNone) return toast(t('shortcut_limit'));
    if (!(await isAccepted(ServiceApi.addDeviceSelfBtns({ homeDeviceId, body: add })))) return;
    if (remove.length > 0 && !(await isAccepted(ServiceApi.delSelfBtns({ homeDeviceId, body: remove })))) return;
    leave();
  }
  useHeader({ onRight: () => oneAtATime(save) });

  if (!data) return <NotLoaded loading={loading} reload={reload} />;
  return (
    <DeviceSceneSelectList
      type={ofScenes ? RowKind.scene : RowKind.playerButton}
      dataList={rows}
      ids={ids}
      refreshing={loading}
      onRefresh={reload}
      onPress={tap}
    />
  );
}
