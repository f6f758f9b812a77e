import { Text, View } from 'react-native';
import { SceneIcon } from '#/common/display/icons';
import { systemAlert } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { unitSizes } from '#/device/kinds';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { gradient } from '#/platform/gradient';
import { makeStyles } from '#/theme/theme';
import type { CardKind } from '../grid/cards';
import type { Shortcut } from '../routes';
import { UnitEditor } from './UnitEditor';
import { useEditedList } from './useEditedList';
import { useSaveOrder } from './useSaveOrder';

const nameOf = ({ name, btnName }: Shortcut) => name ?? btnName;

const shortcutCards: CardKind<Shortcut> = { keyOf: ({ uuid }) => uuid, nameOf, sizeOf: () => unitSizes.scene, Card: FuncTopDragItem };

/** Orders and deletes the shortcuts of a remote or a player. */
export default function FuncTopDragScreen({ params: { id: homeDeviceId, itemDatas } }: { params: ParamsOf<'FuncTopDragScreen'> }) {
  const t = useText();
  const leave = useLeave();
  const saveOrder = useSaveOrder('shortcuts');
  const list = useEditedList(itemDatas, shortcutCards, (body) => saveOrder(() => ServiceApi.sortDeviceSelfBtns({ homeDeviceId, body })));

  async function remove() {
    if (list.ticked.length === list.items.length) return toast(t('shortcut_limit'), 'center');
    if (!(await systemAlert({ title: t('delete_funno'), content: t('confirm_delete'), okText: t('ok1'), danger: true }))) return;
    if (await isAccepted(ServiceApi.delSelfBtns({ homeDeviceId, body: list.tickedInList }))) leave();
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
    paddingRight: size(70),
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
