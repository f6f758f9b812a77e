import { Text } from 'react-native';
import { DeviceIcon, SceneIcon } from '#/common/display/icons';
import { getTimeShow } from '#/core/format/time';
import { ServiceApi } from '#/core/request/ServiceApi';
import { getCompareName, getLastCompareName } from '#/device/funs';
import { addSpaceWithEnglish } from '#/locales/language';
import { useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import type { SceneConditionItem } from '#/service/ai.types';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';
import { ConditionType, VARIABLE_KEY } from '../form/enums';
import type { ItemList } from '../form/lists';
import { VARIABLE_ICON } from '../form/newItems';
import { sceneKindOf } from '../form/sceneKinds';
import { useCatalogue } from './askValue';
import { isLasting } from './funChoices';
import { FunValue } from './FunValue';
import { ItemRow, RowPart, useCopyAndDelete } from './ItemRow';
import { openDevice } from './openDevice';
import { pickConditionFunction, pickDuration } from './pickCondition';
import type { RowScene } from './SceneActionRow';
import { useIsGone } from './useIsGone';

type Props = { item: SceneConditionItem; list: ItemList<SceneConditionItem>; scene: RowScene; fromType: number };

/** A trigger or an additional condition. */
export const SceneConditionRow = (props: Props) =>
  props.item.conditionType === ConditionType.Weather ? <WeatherRow {...props} /> : <FunctionRow {...props} />;

function WeatherRow({ item, list, fromType }: Props) {
  const t = useText();
  const keys = useCopyAndDelete(list, item);
  const comparison = getCompareName(item.compareType ?? 0, t);
  async function edit() {
    const choice = await askScreen('WeatherConditionScreen', { fromType, items: item });
    if (choice) list.update(item, choice);
  }
  return (
    <ItemRow
      wide
      name={item.funNoName ?? ''}
      desc={`${addSpaceWithEnglish(comparison)}${item.funValName ?? ''}`}
      icon={<SceneIcon name="scene_weather" />}
      actions={keys}
      onPress={() => void edit()}
    />
  );
}

function FunctionRow({ item, list, scene: { sceneType, tempId }, fromType }: Props) {
  const styles = useStyles();
  const t = useText();
  const catalogue = useCatalogue();
  const keys = useCopyAndDelete(list, item);
  const { name = '', conditionType = ConditionType.Device, conditionId, compareType = 0, funNoName, funValName } = item;
  const isDevice = conditionType === ConditionType.Device;
  const isGone = useIsGone(conditionType, conditionId);
  const lasts = Boolean(funNoName) && isDevice && isLasting(item);
  const change = (fields: Partial<SceneConditionItem>) => list.update(item, fields);

  async function pickFunction() {
    const funs = await catalogue(ServiceApi.getConFunInfo({ kind: conditionType, conditionId, tempId, sceneType, fromType }));
    if (funs) await pickConditionFunction(item, funs, { fromType, sceneType }, change);
  }

  return (
    <ItemRow
      name={name}
      desc={item.desc}
      icon={<ConditionIcon item={item} />}
      onGateway={sceneKindOf(sceneType).gateway ? item.logicDistributedTaskTag === 1 : undefined}
      isGone={isGone}
      actions={keys}
      onPress={isDevice ? () => openDevice(conditionId, name, item.conditionKey) : undefined}
    >
      {lasts ? (
        <RowPart style={styles.duration} onPress={() => void pickDuration(item, change)}>
          <Text numberOfLines={1} style={[styles.word, styles.lasting]}>
            {getLastCompareName(compareType, t)}
          </Text>
          <Text numberOfLines={1} style={styles.time}>
            {getTimeShow(item.funValContinueTime, t) || t('select')}
          </Text>
        </RowPart>
      ) : null}
      <RowPart style={[styles.fun, !lasts && styles.whole]} onPress={isGone ? undefined : () => void pickFunction()}>
        {funNoName && !lasts ? (
          <Text numberOfLines={1} style={styles.word}>
            {getCompareName(compareType, t)}
          </Text>
        ) : null}
        <FunValue item={{ funNoName, funVal: item.funVal, funValName: funNoName && funValName }} hint={t('set_conditions')} />
      </RowPart>
    </ItemRow>
  );
}

function ConditionIcon({ item: { conditionType, conditionKey, iconIndex } }: { item: SceneConditionItem }) {
  const name = conditionKey === VARIABLE_KEY ? VARIABLE_ICON : iconIndex;
  if (conditionType === ConditionType.Device) return <DeviceIcon name={name} />;
  return conditionType === ConditionType.Skill && name !== 'circ_rhythm' ? null : <SceneIcon name={name} />;
}

const useStyles = makeStyles(colors, (theme, size) => ({
  duration: { flexGrow: 1, maxWidth: '100%', alignItems: 'flex-end', justifyContent: 'center', gap: size(2) },
  word: { flexShrink: 0, maxWidth: size(220), fontSize: size(30), color: theme.listTextSub },
  lasting: { color: theme.durationTitle },
  time: { fontSize: size(24), color: theme.listTextSub },
  fun: {
    flexShrink: 1,
    minWidth: size(110),
    paddingLeft: size(20),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: size(20),
  },
  whole: { flexGrow: 1 },
}));
