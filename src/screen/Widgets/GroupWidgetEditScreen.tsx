import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '#/common/button/Button';
import { Press } from '#/common/button/Press';
import { DragSortGrid } from '#/common/list/DragSortGrid';
import { choose } from '#/common/overlay/choose';
import { confirm } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { selectRecords } from '#/screen/Pick/selectRecords';
import { makeStyles } from '#/theme/theme';
import { cardKinds, loadCards } from './cardKinds';
import type { CardKind } from './config';
import { EditorPage } from './EditorPage';
import { cardKey, cardsOf, groupFields, MAX_CARDS, withCards, type GroupWidgetCard } from './group';
import type { WidgetHome } from './homes';
import { ownConfig } from './storage';
import { useEditorHome } from './useEditorHome';
import { useFinish } from './useFinish';
import { WidgetCardView } from './WidgetCardView';

/** Chooses and orders the scenes and devices of a group widget. */
export default function GroupWidgetEditScreen({ params: { widgetParams } }: { params: ParamsOf<'GroupWidgetEditScreen'> }) {
  const styles = useStyles();
  const t = useText();
  const editor = useEditorHome(() => ownConfig(widgetParams));
  const { save, leave } = useFinish(widgetParams, 'group');
  const [edited, setEdited] = useState<GroupWidgetCard[]>();
  const { home, config = {} } = editor;
  const cards = edited ?? cardsOf(config);
  const toastLimit = () => toast(t('group_widget_card_limit_tip'));

  async function changeHome(next: WidgetHome) {
    const question = { title: t('hint'), content: t('group_widget_switch_home_clear_confirm'), okText: t('ok1') };
    if (cards.length > 0 && !(await confirm(question))) return;
    editor.changeHome(next);
    setEdited([]);
  }

  async function add() {
    if (cards.length >= MAX_CARDS) return toastLimit();
    const type = await choose<CardKind>(t('add_card'), [
      { label: t('scene'), value: 'scene' },
      { label: t('device'), value: 'device' },
    ]);
    if (!type || !home) return;
    await selectRecords({
      title: t(cardKinds[type].title),
      placeholderText: t(cardKinds[type].search),
      type: cardKinds[type].rowKind,
      showFilter: true,
      homeId: home.homeId,
      selectedValue: cards.filter((card) => card.type === type).map(({ data }) => data.uuid),
      fetchAllData: () => loadCards(type, home.homeId),
      save: (items) =>
        setEdited(
          withCards(
            cards,
            items.map((data) => ({ type, data })),
          ),
        ),
    });
  }

  const cell = (card: GroupWidgetCard) => (
    <View style={styles.cell}>
      <WidgetCardView kind={card.type} item={card.data} />
      <Press
        aria-label={`${t('remove')} ${card.data.name ?? ''}`}
        style={styles.remove}
        onPress={() => setEdited((last = cards) => last.filter((other) => cardKey(other) !== cardKey(card)))}
      >
        <View style={styles.disc}>
          <View style={styles.bar} />
        </View>
      </Press>
    </View>
  );

  return (
    <EditorPage
      bottomSafe
      title={t('widget_configure')}
      editor={editor}
      onHome={changeHome}
      onSave={() => (cards.length > MAX_CARDS ? toastLimit() : save(home && groupFields(cards, home)))}
      onLeave={leave}
    >
      {cards.length > 0 ? (
        <DragSortGrid
          columns={2}
          gap={16}
          dataSource={cards}
          keyExtractor={cardKey}
          nameOf={({ data }) => data.name ?? ''}
          renderItem={cell}
          contentStyle={styles.grid}
          onDataChange={setEdited}
        />
      ) : (
        <CommonEmptyView type="common" title={t('group_widget_card_limit_tip')} />
      )}
      <Button label={t('add_card')} disabled={!home} style={[styles.add, !home && styles.unavailable]} onPress={add} />
    </EditorPage>
  );
}

const useStyles = makeStyles((theme, size) => ({
  grid: { paddingHorizontal: size(28), paddingVertical: size(16) },
  cell: { paddingTop: size(4) },
  remove: {
    position: 'absolute',
    top: size(-12),
    right: size(-12),
    width: size(88),
    height: size(88),
    padding: size(6),
    alignItems: 'flex-end',
  },
  disc: {
    width: size(40),
    height: size(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(20),
    backgroundColor: theme.btnD,
  },
  bar: { width: size(20), height: size(4), borderRadius: size(2), backgroundColor: theme.btnFontColor },
  add: { marginVertical: size(20) },
  unavailable: { opacity: 0.7 },
}));
