import { ListSettingItem } from '#/common/list/ListSettingItem';
import { SwipeRow } from '#/common/list/SwipeRow';
import { useText } from '#/locales/text';
import { useTheme } from '#/theme/theme';
import { colors } from '../colors';

type Props = {
  title: string;
  explain?: string;
  state?: string;
  isAccepted?: boolean;
  topLine?: boolean;
  onPress: () => void;
  onDelete: () => void;
};

export function ShareRow({ state, isAccepted, onDelete, ...row }: Props) {
  const t = useText();
  const { theme } = useTheme(colors);
  return (
    <SwipeRow name={row.title} right={[{ text: t('delete'), type: 'delete', onPress: onDelete }]}>
      <ListSettingItem
        {...row}
        value={state}
        arrow={false}
        valueStyle={{ color: isAccepted ? theme.authListStateColor : theme.amberText }}
      />
    </SwipeRow>
  );
}
