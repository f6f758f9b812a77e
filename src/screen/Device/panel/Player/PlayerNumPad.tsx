import { applyWrites } from '#/core/home/control';
import { lettersOf, playerNumberKeys } from '#/device/playerPanel';
import { useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { KeyGrid } from '../kit/keys/KeyGrid';

export function PlayerNumPad() {
  const { size } = useTheme();
  const device = usePageDevice();
  return (
    <KeyGrid
      shape="card"
      columns={3}
      keys={playerNumberKeys(device)}
      width={222}
      height={196}
      textSize={50}
      rowGap={14}
      below={lettersOf}
      style={{ width: '100%', maxWidth: size(1000), alignSelf: 'center', paddingHorizontal: size(28), paddingBottom: size(30) }}
      press={({ writes = [] }) => applyWrites(device.uuid, writes)}
    />
  );
}
