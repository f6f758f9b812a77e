import { useEffect, useEffectEvent, useRef } from 'react';
import { choose } from '#/common/overlay/choose';
import { confirm, systemAlert } from '#/common/overlay/confirm';
import { Loading } from '#/common/overlay/Loading';
import { toast } from '#/common/overlay/toast';
import { onHomeSwitch } from '#/core/account/session';
import { rebase } from '#/core/format/rebase';
import { isEditRefused } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import type { CallOptions } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { isSyncing, kindFields, kindText, ofKind, type BindKind, type NamedKind } from '#/device/wallPanel/bindings';
import { textNow } from '#/locales/text';
import { selectRecords } from '#/screen/Pick/selectRecords';
import type { PanelBinding, PanelKeyRecord } from '#/service/panel.types';

export type AddOptions = {
  /** Whether the binding runs on the gateway. Without it the field is sent empty. */
  local?: boolean;
  /** The kind leaves the category open, so the picker's filter offers it. */
  showCategory?: boolean;
  /** The kind to ask candidates for, where it differs from the one to save. */
  candidateKind?: BindKind;
};

/** No push tells that a rule has reached the gateway, so the list is polled for a minute. */
const POLL_MS = 2000;
const MAX_POLLS = 30;

/** The last change of each target. Screens share it: a key is also changed from its own page, and a save may outlast its screen. */
const queues = new Map<string, Promise<boolean>>();
// What waits for a request of a home that was left never goes on.
onHomeSwitch(() => queues.clear());

/** Runs a request after the target's earlier ones, and says whether the service accepted it. */
async function enqueue(targetId: string, request: () => Promise<unknown>) {
  const turn = (queues.get(targetId) ?? Promise.resolve()).then(() => isAccepted(request()));
  queues.set(targetId, turn);
  const accepted = await turn;
  if (queues.get(targetId) === turn) queues.delete(targetId);
  return accepted;
}

const loadKeys = async (deviceId: string, options?: CallOptions) =>
  (await ServiceApi.getPanelBindedDeviceList({ deviceId }, options)).devices ?? [];

export const confirmUnbind = () => confirm({ title: textNow('hint'), content: textNow('是否确定解绑！') });

export type PanelBindings = ReturnType<typeof usePanelBindings>;

/** A panel's keys with their bindings, and the ways to change them. A `targetId` is a key's id, or a knob's own. */
export function usePanelBindings(panelId: string) {
  const {
    data: keys,
    loading,
    failed,
    reload,
    reloadSilently,
  } = useLoad((options) => loadKeys(panelId, options), [panelId], { shows: 'bindings' });
  const unbinding = useRef(new Set<string>());
  const polls = useRef(0);
  const poll = useEffectEvent(reload);
  const syncing = !!keys?.some(({ bindDevices }) => bindDevices?.some(isSyncing));

  useEffect(() => {
    if (!syncing || loading || failed || polls.current >= MAX_POLLS) return;
    const timer = setTimeout(() => {
      polls.current += 1;
      poll();
    }, POLL_MS);
    return () => clearTimeout(timer);
  }, [syncing, loading, failed]);

  /** A knob's only record need not carry the knob's id. */
  const recordOf = (records: readonly PanelKeyRecord[] | undefined, targetId: string) =>
    records?.find(({ uuid }) => uuid === targetId) ?? (targetId === panelId ? records?.[0] : undefined);

  async function add(targetId: string, kind: BindKind, { local, showCategory, candidateKind = kind }: AddOptions = {}) {
    if (isEditRefused()) return;
    const target = { deviceId: targetId, localDistribute: local };
    const choice = await selectRecords({
      showFilter: true,
      notshowCategory: !showCategory,
      fetchAllData: () => ServiceApi.getPanelSelectDeviceList({ ...target, ...kindFields(candidateKind) }, { silent: true }),
    });
    if (!choice) return;
    const { opened, ids: edited } = choice;

    const saved = await enqueue(targetId, async () => {
      // The list on screen may lack what an earlier save or another phone has added.
      const key = recordOf(await loadKeys(panelId, { fresh: true }), targetId);
      // Only a knob that never had a binding may lack its record. Otherwise the bindings are unknown, and a save would erase them.
      if (!key && recordOf(keys, targetId)) {
        toast(textNow('combined_bind_failed'), 'center');
        return Promise.reject();
      }
      const newest = ofKind(key?.bindDevices, kind).map(({ uuid }) => uuid);
      await ServiceApi.savePanelBindDevices({ ...target, ...kindFields(kind), ids: rebase({ opened, edited, newest }) });
    });
    if (saved) polls.current = 0;
  }

  async function addOneOf(targetId: string, kinds: readonly NamedKind[], options?: AddOptions) {
    if (isEditRefused()) return;
    const entries = kinds.map(({ title, kind }) => ({ label: textNow(title), value: kind }));
    const kind = await choose(textNow('combined_bind_type'), entries);
    if (kind) await add(targetId, kind, options);
  }

  const remove = (targetId: string, binding: PanelBinding) =>
    enqueue(targetId, () => ServiceApi.unBindPanelDevice({ deviceId: targetId, id: binding.uuid, ...kindFields(binding) }));

  async function unbind(targetId: string, binding: PanelBinding) {
    if (isEditRefused()) return;
    const name = `${targetId} ${binding.uuid} ${kindText(binding)}`;
    if (unbinding.current.has(name)) return;
    if (!(await systemAlert({ title: textNow('unbind'), content: textNow('to_unbind_device'), okText: textNow('ok1') }))) return;
    unbinding.current.add(name);
    // What the service refuses to unbind may be gone already.
    if (!(await remove(targetId, binding))) reload();
    unbinding.current.delete(name);
  }

  /** Keeps the user waiting, and then tells the result. */
  async function unbindAndReport(targetId: string, binding: PanelBinding) {
    if (isEditRefused()) return;
    if (!(await confirmUnbind())) return;
    const overlay = Loading.show();
    const removed = await remove(targetId, binding);
    overlay.close();
    toast(textNow(removed ? '解绑成功' : '解绑失败'), 'center');
  }

  return { keys, loading, failed, reload, reloadSilently, add, addOneOf, unbind, unbindAndReport };
}
