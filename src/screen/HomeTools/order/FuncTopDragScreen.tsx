import { Text, View } from 'react-native';
import { toast } from '#/common/ask/toast';
import { SceneIcon } from '#/common/display/icons';
import { ServiceApi } from '#/core/request/ServiceApi';
import { unitSizes } from '#/device/kinds';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { gradient } from '#/platform/gradient';
import { makeStyles } from '#/theme/theme';
import type { CardKind } from '../grid/cards';
import type { Shortcut } from '../routes';
import { listParam } from './arrange';
import { UnitEditor } from './UnitEditor';
import { useChanges } from './useChanges';
import { useEditedList } from './useEditedList';

const nameOf = ({ name, btnName }: Shortcut) => name ?? btnName;

const shortcutCards: CardKind<Shortcut> = { keyOf: ({ uuid }) => uuid, nameOf, sizeOf: () => unitSizes.scene, Card: FuncTopDragItem };

/** Orders the shortcuts of a remote or a player, and hands those to delete back to its panel. */
export default function FuncTopDragScreen({ params }: { params: ParamsOf<'FuncTopDragScreen'> }) {
  const t = useText();
  const { saveOrder } = useChanges(params.refreshData);
  const list = useEditedList(listParam(params.itemDatas), shortcutCards, (body) =>
    saveOrder(() => ServiceApi.sortDeviceSelfBtns({ homeDeviceId: params.id, body })),
  );

  function remove() {
    if (params.hasMinLength && list.ticked.length === list.items.length) toast(t('shortcut_limit'), 'center');
    else params.delete?.(list.tickedInList);
  }

  return <UnitEditor list={list} actions={[{ label: t('delete'), glyph: 'common_delete', run: remove }]} />;
}

function FuncTopDragItem({ item }: { item: Shortcut }) {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <SceneIcon name={item.iconIndex} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {nameOf(item)}
        </Text>
        {item.desc ? (
          <Text numberOfLines={1} style={styles.desc}>
            {item.desc}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: {
    flex: 1,
    paddingLeft: size(40),
    paddingRight: size(60),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(20),
    borderRadius: size(20),
    boxShadow: theme.cardShadow,
    ...gradient(`linear-gradient(90deg, ${theme.cardLinearStart}, ${theme.cardLinearEnd})`),
  },
  words: { flex: 1, gap: size(12) },
  name: { fontSize: size(28), fontWeight: '500', color: theme.listTextMain },
  desc: { fontSize: size(24), color: theme.listTextSub },
}));
