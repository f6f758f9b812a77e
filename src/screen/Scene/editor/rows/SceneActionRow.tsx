import { memo } from 'react';
import { Text } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { DeviceIcon, SceneIcon } from '#/common/display/icons';
import type { SwipeAction } from '#/common/list/SwipeRow';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import { delayText } from '#/screen/Pick/time/texts';
import type { SceneForm, SceneResultItem } from '#/service/ai.types';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { FromType, ResultTypeEnum, VARIABLE_KEY } from '../form/enums';
import type { ItemList } from '../form/lists';
import { messageFields, messageKinds, VARIABLE_ICON, type MessageKind } from '../form/newItems';
import { sceneKindOf } from '../form/sceneKinds';
import { useCatalogue } from './askValue';
import { FunValue } from './FunValue';
import { ItemOutline, ItemRow, RowPart } from './ItemRow';
import { openDevice } from './openDevice';
import { pickActionFunction, pickDelay } from './pickAction';
import { useIsGone } from './useIsGone';

/** What rows need to know of their scene. */
export type RowScene = Pick<SceneForm, 'sceneId' | 'sceneType' | 'tempId' | 'structId'>;

export type ActionRowProps = {
  action: SceneResultItem;
  list: ItemList<SceneResultItem>;
  scene: RowScene;
  /** Without it the row has no sync button. */
  applyToOtherDevices?: (action: SceneResultItem) => void;
};

const messages: Partial<Record<number, MessageKind>> = { [ResultTypeEnum.NoticeMsg]: 'notice', [ResultTypeEnum.PhoneMsg]: 'phone' };

export function SceneActionRow({ action, list, scene, applyToOtherDevices }: ActionRowProps) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const t = useText();
  const catalogue = useCatalogue();
  const { name = '', resultType = ResultTypeEnum.Device, resultId, resultKey } = action;
  const kind = sceneKindOf(scene.sceneType);
  const message = messages[resultType];
  const isDelayed = (action.delayTime ?? 0) > 0;
  const isGone = useIsGone(resultType, resultId);
  const isFixed = isGone || action.forbidSelect || (kind.fixedSteps && resultType === ResultTypeEnum.Scene);
  const change = (fields: Partial<SceneResultItem>) => list.update(action, fields);

  async function pickFunction() {
    const funs = await catalogue(ServiceApi.getActFunInfo({ ...scene, kind: resultType, resultId, resultKey, fromType: FromType.Action }));
    if (funs) await pickActionFunction(action, funs, scene.sceneType, change);
  }

  async function editMessage(of: MessageKind) {
    const item = await askScreen(of === 'notice' ? 'SendMessageScreen' : 'CallMessageScreen', { item: action });
    if (item) change(messageFields(of, item));
  }

  const sync: SwipeAction = { text: t('sync'), backgroundColor: theme.syncButton, onPress: () => applyToOtherDevices?.(action) };
  const copy: SwipeAction = { text: t('copy'), backgroundColor: theme.copyButton, onPress: () => list.copy(action) };
  const remove: SwipeAction = { text: t('delete'), type: 'delete', onPress: () => list.remove(action) };
  return (
    <ItemRow
      name={name}
      desc={action.desc}
      icon={<ActionIcon action={action} />}
      onGateway={kind.gateway ? action.logicDistributedTaskTag === 1 : undefined}
      isGone={isGone}
      actions={[...(applyToOtherDevices ? [sync] : []), ...(action.forbidCopy ? [] : [copy]), ...(action.forbidDel ? [] : [remove])]}
      onPress={resultType === ResultTypeEnum.Device ? () => openDevice(resultId, name, resultKey) : undefined}
    >
      {action.forbidDelay ? (
        <RowPart style={styles.delay} />
      ) : (
        <RowPart style={styles.delay} onPress={kind.fixedSteps ? undefined : () => void pickDelay(action, change)}>
          {isDelayed ? <AppIcon name="common_clock" size={size(28)} color={theme.durationTitle} /> : null}
          <Text numberOfLines={2} style={[styles.delayText, isDelayed && styles.delayed]}>
            {delayText(t, action.delayTime)}
          </Text>
        </RowPart>
      )}
      {message ? (
        <RowPart style={styles.fun} onPress={() => void editMessage(message)}>
          <FunValue item={{}} hint={t('modify')} />
        </RowPart>
      ) : (
        <RowPart style={styles.fun} onPress={isFixed ? undefined : () => void pickFunction()}>
          <FunValue item={action} hint={t('combined_select_action')} />
        </RowPart>
      )}
    </ItemRow>
  );
}

/** Stands in for a row of a long list until there is time to render it. `shift` moves it down, in points. */
export const ActionOutline = memo(function ActionOutline({ action, shift }: { action: SceneResultItem; shift: number }) {
  return (
    <ItemOutline name={action.name} icon={<ActionIcon action={action} />} style={shift !== 0 && { transform: [{ translateY: shift }] }} />
  );
});

function ActionIcon({ action: { resultType, resultKey, iconIndex } }: { action: SceneResultItem }) {
  if (resultType === ResultTypeEnum.Device) return <DeviceIcon name={resultKey === VARIABLE_KEY ? VARIABLE_ICON : iconIndex} />;
  if (resultType === ResultTypeEnum.NoticeMsg && iconIndex !== messageKinds.notice.iconIndex) return null;
  return <SceneIcon name={resultType === ResultTypeEnum.Skill ? 'circ_rhythm' : iconIndex} />;
}

const useStyles = makeStyles(colors, (theme, size) => ({
  delay: {
    maxWidth: size(190),
    flexShrink: 0,
    marginLeft: 'auto',
    paddingLeft: size(16),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(8),
  },
  delayText: { flexShrink: 1, fontSize: size(24), color: theme.listTextSub },
  delayed: { color: theme.durationTitle },
  fun: {
    minWidth: size(172),
    flexShrink: 1,
    paddingLeft: size(12),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
}));
