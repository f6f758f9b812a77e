import type { ReactNode } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppIcon, hasIcon } from '#/common/display/AppIcon';
import { DeviceIcon, SceneIcon } from '#/common/display/icons';
import { Press } from '#/common/button/Press';
import { withFloor } from '#/core/home/roomNames';
import { useLayerList } from '#/core/home/rooms';
import { makeStyles, useTheme } from '#/theme/theme';
import { RowKind, type PickRow } from './options';
import { SecondLine } from './SecondLine';
import { Tick } from './Tick';

type Props = {
  type: number;
  item: PickRow;
  ticked: boolean;
  single?: boolean;
  /** Takes the second line, such as an `ActionSummary`. The room then follows the name. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  onPress: (id: string) => void;
};

export function SelectListItem({ type, item, ticked, single, children, style, onPress }: Props) {
  const styles = useStyles();
  const { uuid, name, disabled } = item;
  const desc = withFloor(useLayerList(), item.desc, item.roomId ?? item.structId);
  return (
    <Press
      role={single ? 'radio' : 'checkbox'}
      aria-checked={ticked}
      disabled={disabled}
      style={[styles.row, style]}
      onPress={() => onPress(uuid)}
    >
      <RowIcon type={type} item={item} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
          {children && desc ? <Text style={styles.desc}>{`  ${desc}`}</Text> : null}
        </Text>
        {children ?? <SecondLine item={{ ...item, desc }} />}
      </View>
      <View style={disabled && styles.disabled}>
        <Tick on={ticked} />
      </View>
    </Press>
  );
}

function RowIcon({ type, item }: Pick<Props, 'type' | 'item'>) {
  const { theme, size } = useTheme();
  const name = item.iconIndex?.toString();
  const isScene = type === RowKind.scene || type === RowKind.skill || (type === RowKind.widget && item.widgetItemType === 'scene');
  if (isScene) return <SceneIcon name={name} />;
  // Some buttons have no glyph.
  if (type === RowKind.playerButton) return <AppIcon name={hasIcon(name) ? name : undefined} size={size(60)} color={theme.textDefault} />;
  return <DeviceIcon name={name} />;
}

const useStyles = makeStyles((theme, size) => ({
  row: {
    height: size(120),
    marginHorizontal: size(28),
    marginVertical: size(10),
    paddingHorizontal: size(30),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(26),
    borderRadius: size(30),
    backgroundColor: theme.listCard,
    boxShadow: theme.cardShadow,
  },
  words: { flex: 1, gap: size(4) },
  name: { fontSize: size(30), color: theme.textDefault },
  desc: { fontSize: size(24), color: theme.listTextSub },
  disabled: { opacity: 0.7 },
}));
