import type { View } from 'react-native';
import { menu } from '#/common/overlay/menu';
import { adminOnly } from '#/core/home/rights';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow, type TextKey } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { SceneTypeEnum } from '#/service/kinds';
import type { SceneRecord } from '#/service/records';

/** What a card's owner does for its menu. */
export type SceneMenuProps = {
  /** Where the card stands. */
  type?: 'home' | 'search' | 'device';
  /** Leaves "More" out. */
  disabled?: boolean;
  /** Begins the owner's way to edit or sort the list. */
  onLongPress?: (flag: true) => void;
  edit?: (isCopy: boolean) => void;
  deleteScene?: () => void;
  onHide?: (hideStatus: 0 | 1) => void;
};

export async function showSceneMenu(card: View, scene: SceneRecord, owner: SceneMenuProps) {
  const { uuid: sceneId, canEdit = false, forbidVoice, hideStatus } = scene;
  const isFree = canEdit && scene.sceneType !== SceneTypeEnum.DeviceScene;
  // The request shows its own failure.
  const switchVoice = () => void ServiceApi.setSceneForbidVoiceStatus({ sceneId, forbidVoiceStatus: forbidVoice ? 0 : 1 }).catch(() => {});

  const items: [shown: boolean, label: TextKey, act: () => void][] = [
    [canEdit, 'edit', () => owner.edit?.(false)],
    [isFree, 'copy', () => owner.edit?.(true)],
    [isFree, 'delete', adminOnly(() => owner.deleteScene?.())],
    [true, 'log', () => goTo('SceneLogScreen', { sceneId })],
    [true, hideStatus ? 'unhide' : 'hide', adminOnly(() => owner.onHide?.(hideStatus ? 0 : 1))],
    [true, forbidVoice ? 'enable_voice' : 'disable_voice', adminOnly(switchVoice)],
    [owner.type !== 'search' && !owner.disabled, 'more', () => owner.onLongPress?.(true)],
  ];
  const options = items
    .filter(([shown]) => shown)
    .map(([, label, value]) => ({ label: textNow(label), value, danger: label === 'delete' }));
  (await menu(card, options))?.();
}
