import { StyleSheet, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { Card } from '#/common/list/Card';
import { confirm } from '#/common/overlay/confirm';
import { useText } from '#/locales/text';
import type { SceneSubState } from '#/service/ai.types';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';
import type { From } from '../form/addItems';
import { FromType, TimeType } from '../form/enums';
import type { FormStore } from '../form/lists';
import type { RowScene } from '../rows/SceneActionRow';
import { ActionRows, ConditionRows, TimeRows } from './itemLists';
import { CheckTypeSelector, SceneAddButton } from './SceneSection';

type Props = { state: SceneSubState; index: number; store: FormStore; scene: RowScene; onAdd: (fromType: From, target: number) => void };

/** By `showType`. */
const tabs = ['additional_condition', 'execute_action'] as const;

/** One state of a multi-state scene: its additional conditions on one tab, its actions on the other. */
export function SceneSubStateCard({ state, index, store, scene, onAdd }: Props) {
  const styles = useStyles();
  const t = useText();

  async function remove() {
    if (await confirm({ title: t('combined_delete_status'), content: t('confirm_delete'), okText: t('ok1'), danger: true }))
      store.set({ children: store.get().children.filter((_, position) => position !== index) });
  }

  return (
    <Card role="region" aria-label={`${t('stateful_inspection')} ${index + 1}`}>
      <View role="tablist" style={styles.tabs}>
        {tabs.map((key, showType) => (
          <Press
            key={key}
            role="tab"
            aria-selected={showType === state.showType}
            style={[styles.tab, showType === state.showType && styles.chosen]}
            onPress={() => store.setIn(index, { showType })}
          >
            <Text numberOfLines={2} style={styles.tabText}>
              {t(key)}
            </Text>
          </Press>
        ))}
      </View>
      {state.showType === 1 ? (
        <>
          <ActionRows items={state.resultList} store={store} target={index} scene={scene} />
          <SceneAddButton addLabel={t('combined_add_execute_action')} onAdd={() => onAdd(FromType.Action, index)} />
        </>
      ) : (
        <>
          <ConditionRows items={state.statusList} store={store} target={index} scene={scene} fromType={FromType.Condition} />
          <TimeRows items={state.timeList} store={store} target={index} valType={TimeType.Period} />
          <SceneAddButton addLabel={t('combined_add_additional_condition')} onAdd={() => onAdd(FromType.Condition, index)}>
            <CheckTypeSelector value={state.statusCheckType} onChange={(statusCheckType) => store.setIn(index, { statusCheckType })} />
          </SceneAddButton>
        </>
      )}
      <Press activeOpacity={0.5} style={styles.remove} onPress={() => void remove()}>
        <Text style={styles.removeText}>{t('delete')}</Text>
      </Press>
    </Card>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  tabs: { marginLeft: -size(30), flexDirection: 'row' },
  tab: {
    flex: 1,
    minHeight: size(100),
    paddingHorizontal: size(20),
    paddingVertical: size(12),
    justifyContent: 'center',
    backgroundColor: theme.inactiveBgColor,
  },
  chosen: { backgroundColor: theme.selectBgColor },
  tabText: { textAlign: 'center', fontSize: size(28), fontWeight: '500', color: theme.listTextMain },
  remove: {
    height: size(100),
    paddingRight: size(30),
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: theme.listLine,
  },
  removeText: { textAlign: 'center', fontSize: size(28), color: theme.refuseTextColor },
}));
