import { jumpScreen } from '../links/jumpScreen';
import { sendEmitMsg } from '../channel/send';
import { markHome } from '../account/session';
import { getScene } from './scenes';

const GROUP = 9;

/** Runs a scene, or each member of a group, and then opens its link. */
export function triggerScene(sceneId: string, link?: string) {
  const scene = getScene(sceneId);
  const isGroup = Number(scene?.sceneType) === GROUP;
  const members = (isGroup && scene?.childIdList) || [];
  // The local host can't run a group by the group's own id.
  const cloudOnly = isGroup && !members.length;
  for (const id of members.length ? members : [sceneId])
    sendEmitMsg('triggerScene', { sceneId: id, pageIndex: '', ts: Date.now() }, { cloudOnly });
  if (!link) return;
  const isSameHome = markHome();
  setTimeout(() => isSameHome() && jumpScreen(link), 1000);
}
