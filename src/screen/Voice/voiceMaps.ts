// Which devices and scenes a voice platform may reach.
import { choose } from '#/common/overlay/choose';
import { toast } from '#/common/overlay/toast';
import { rebase } from '#/core/format/rebase';
import { isAccepted, required } from '#/core/request/accepted';
import { isEditRefused } from '#/core/home/rights';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { goTo, topRoute } from '#/navigation/goTo';
import { marked, RowKind, selectRecords } from '#/screen/Pick/selectRecords';
import type { VoiceApp } from '#/service/voice';

/** `uid` is a user of the platform, `netDeviceId` a bridge of Apple Home. */
type MapOwner = { appId: string; uid?: string; netDeviceId?: string };

const userListTitles = new Map([
  ['ruying', 'combined_ruyin_manage_list'],
  ['xiaodu', 'combined_xiaodu_manage_list'],
  ['xiaodu_uid', 'combined_xiaodu_manage_list'],
] as const);

/** Ids that were ticked when the list was opened, and those that the user has made of them. */
type Choice = { opened: readonly string[]; edited: readonly string[] };

/** `unsaved` is a choice that couldn't be saved: the list begins with it. */
async function editMap(owner: MapOwner, type: typeof RowKind.device | typeof RowKind.scene, unsaved?: Choice) {
  const name = { ...owner, type };
  const opener = topRoute()?.name;
  const load = async () => (await required(ServiceApi.voiceGetVoiceMapSelectList(name))).lst ?? [];
  const withChoice = (rows: Awaited<ReturnType<typeof load>>, choice: Choice) => rebase({ ...choice, newest: marked(rows) });
  await selectRecords({
    type,
    title: textNow(type === RowKind.scene ? 'select_scene' : 'select_device'),
    placeholderText: textNow(type === RowKind.scene ? 'enter_scene_name' : 'enter_device_name'),
    showAllSelect: true,
    showFilter: true,
    notshowCategory: type === RowKind.scene,
    async fetchAllData() {
      const rows = await load();
      if (!unsaved) return rows;
      const ids = withChoice(rows, unsaved);
      return rows.map((row) => ({ ...row, selected: ids.includes(row.uuid) }));
    },
    save(_, edited, opened) {
      const choice = { edited, opened: unsaved?.opened ?? opened };
      const request = load().then((rows) => ServiceApi.voiceUpdateDeviceVoiceMaps({ ...name, body: withChoice(rows, choice) }));
      // The list closes at once, and a toast tells how it went. After a failure it opens again, unless the user has gone on.
      void isAccepted(request).then((accepted) => {
        if (accepted) toast(textNow('save_success'), 'center');
        else if (topRoute()?.name === opener) void editMap(owner, type, choice);
      });
    },
  });
}

/** Asks which of the two maps to edit, if there are two. */
export async function editMaps(owner: MapOwner, { supportDevice, supportScene }: Partial<VoiceApp>) {
  // Without a user the map is the whole home's.
  if (!owner.uid && isEditRefused()) return;
  const kinds = [
    ...(supportDevice ? [{ label: textNow('combined_device_config'), value: RowKind.device }] : []),
    ...(supportScene ? [{ label: textNow('combined_scene_config'), value: RowKind.scene }] : []),
  ];
  const kind = kinds.length > 1 ? await choose(textNow('voice_management'), kinds) : kinds[0]?.value;
  if (kind) await editMap(owner, kind);
}

export async function openPlatform({ appId, needUId, supportDevice, supportScene }: VoiceApp, netDeviceId?: string) {
  if (!needUId) return editMaps({ appId, netDeviceId }, { supportDevice, supportScene });
  const title = [...userListTitles].find(([id]) => id === appId)?.[1] ?? 'combined_voice_management_list';
  goTo('VoiceListScreen', { appId, supportDevice, supportScene, netDeviceId, title: textNow(title) });
}
