import { useState, type ReactElement } from 'react';
import { View } from 'react-native';
import { ADD_BUTTON_ROOM, DragFloatButton } from '#/common/button/DragFloatButton';
import { Card } from '#/common/list/Card';
import { DragSortGrid } from '#/common/list/DragSortGrid';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { SwipeRow } from '#/common/list/SwipeRow';
import { systemAlert } from '#/common/overlay/confirm';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { PageBody } from '#/common/page/PageBody';
import { adminOnly } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import type { CallOptions } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ManagedStruct, StructManageList } from '#/service/home';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { useMayManage } from '../managers';
import { BLOCKING } from '../requests';
import { ALL_ROOMS, StructType, type StructKind } from './kinds';

type Props = {
  kind: StructKind;
  homeId: string;
  /** Of a list of rooms. */
  layerId?: string;
  load: (options: CallOptions) => Promise<StructManageList<ManagedStruct>>;
  /** Stands above the list, and can't be dragged. */
  header?: ReactElement;
  addLabel: string;
  deleteQuestion: string;
  onOpen?: (structId: string) => void;
  /** Without an id for a new one. */
  onEdit: (structId?: string) => void;
};

/** Floors or rooms, to order by dragging and to edit or delete by a swipe. */
export function StructList({ kind, homeId, layerId, load, header, addLabel, deleteQuestion, onOpen, onEdit }: Props) {
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const t = useText();
  const list = useLoad(load, [homeId, layerId], { shows: 'rooms' });
  const mayManage = useMayManage(homeId);
  const mayEdit = () => mayManage;
  /** The order after a drop, until the service has answered. */
  const [dropped, setDropped] = useState<ManagedStruct[]>();
  const structs = dropped ?? list.data?.lst ?? [];

  async function sort(lst: ManagedStruct[]) {
    setDropped(lst);
    const sortType = kind === 'room' ? Number(layerId === ALL_ROOMS) : undefined;
    const ids = lst.map(({ structId }) => structId);
    if (await isAccepted(ServiceApi.sortStruct({ homeId, ids, type: StructType[kind], sortType })))
      list.update((before) => ({ ...before, lst }));
    setDropped((latest) => (latest === lst ? undefined : latest));
  }

  async function remove({ structId }: ManagedStruct) {
    if (!(await systemAlert({ title: t('hint'), content: deleteQuestion, danger: true }))) return;
    if (!(await isAccepted(ServiceApi.delStructs({ homeId, structIds: [structId] }, BLOCKING)))) return;
    list.update((before) => ({ ...before, lst: before.lst?.filter((each) => each.structId !== structId) }));
  }

  const row = (struct: ManagedStruct) => (
    <Card style={styles.card}>
      <SwipeRow
        name={struct.structName ?? ''}
        right={[
          { text: t('edit'), backgroundColor: theme.editButton, onPress: adminOnly(() => onEdit(struct.structId), mayEdit) },
          { text: t('delete'), type: 'delete', onPress: adminOnly(() => remove(struct), mayEdit) },
        ]}
      >
        <ListSettingItem title={struct.structName ?? ''} explain={struct.structDesc} onPress={onOpen && (() => onOpen(struct.structId))} />
      </SwipeRow>
    </Card>
  );

  // Floors can be added before the first answer, rooms only after it.
  const canAdd = list.data ? list.data.canAdd : kind === 'floor';
  const add = adminOnly(() => onEdit(), mayEdit);
  return (
    <PageBody>
      <View style={styles.column}>{header}</View>
      {!list.data ? (
        <NotLoaded {...list} />
      ) : structs.length === 0 ? (
        <CommonEmptyView type="common" title={t('no_data')} onPicture={canAdd ? add : undefined} />
      ) : (
        <View style={styles.list}>
          <DragSortGrid
            dataSource={structs}
            sortable={mayManage !== false}
            keyExtractor={({ structId }) => structId}
            nameOf={({ structName = '' }) => structName}
            renderItem={row}
            contentStyle={[styles.column, styles.content]}
            onDataChange={(lst) => void sort(lst)}
            onRefresh={list.refresh}
          />
        </View>
      )}
      {canAdd ? <DragFloatButton label={addLabel} onClick={add} /> : null}
    </PageBody>
  );
}

const useStyles = makeStyles((_, size) => ({
  list: { flex: 1 },
  column: { width: '100%', maxWidth: size(750), alignSelf: 'center' },
  content: { paddingTop: size(20), paddingHorizontal: size(28), paddingBottom: ADD_BUTTON_ROOM },
  card: { marginTop: 0, marginHorizontal: 0 },
}));
