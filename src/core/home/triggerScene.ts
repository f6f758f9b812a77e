import { SceneTypeEnum } from '#/service/kinds';
import { jumpScreen } from '../links/jumpScreen';
import { allSent, sendEmitMsg } from '../channel/send';
import { rememberHome } from '../account/session';
import { getScene } from './scenes';

/** Runs a scene, or each member of a group, and then opens its link. `sent` is as with `applyWrites`. */
export function triggerScene(sceneId: string, link?: string) {
  const scene = getScene(sceneId);
  const isGroup = scene?.sceneType === SceneTypeEnum.Multi;
  const members = (isGroup && scene?.childIdList) || [];
  // The local host can't run a group by the group's own id.
  const cloudOnly = isGroup && !members.length;
  const outcomes = (members.length ? members : [sceneId]).map((id) =>
    sendEmitMsg('triggerScene', { sceneId: id, pageIndex: '', ts: Date.now() }, { cloudOnly }),
  );
  const isSameHome = rememberHome();
  if (link) setTimeout(() => isSameHome() && jumpScreen(link), 1000);
  return { sent: allSent(outcomes) };
}
