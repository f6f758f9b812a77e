import { Press } from '#/common/button/Press';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { Tick } from '#/screen/Pick/records/Tick';

type Props = { title: string; explain?: string; chosen: boolean; onPress: () => void };

/** One of a card's rows that exclude each other. */
export const RadioRow = ({ chosen, onPress, ...row }: Props) => (
  <Press role="radio" aria-checked={chosen} activeOpacity={0.5} onPress={() => onPress()}>
    <ListSettingItem {...row}>
      <Tick on={chosen} />
    </ListSettingItem>
  </Press>
);
