import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { pickPositions } from '#/common/overlay/pickPositions';
import { applyWrites } from '#/core/home/control';
import { getDeviceFunMaxVal, getDeviceFunMinVal } from '#/device/funs';
import { funcList, loopList, type PlaybackKey } from '#/device/playerKeys';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { KeyFace, useKeyName } from '../kit/keys/KeyFace';
import { PlayerCard } from './PlayerCard';

/** Playback and volume of a player that shows files in a loop. */
export const TeliFunctionGrid = () => <Grid keys={funcList} />;
export const TeliLoopGrid = () => <Grid keys={loopList} />;

function Grid({ keys }: { keys: readonly (PlaybackKey | null)[] }) {
  const t = useText();
  const styles = useStyles();
  const device = usePageDevice();
  const nameOf = useKeyName();

  async function chooseVolume() {
    const known = { funList: device.funList ?? [] };
    const from = getDeviceFunMinVal(known, 'vol', 0);
    const to = getDeviceFunMaxVal(known, 'vol', 15);
    const levels = Array.from({ length: Math.max(0, to - from + 1) }, (_, index) => from + index);
    const [row = -1] = (await pickPositions(t('combined_select_volume'), [levels.indexOf(0)], levels)) ?? [];
    if (levels[row] !== undefined) applyWrites(device.uuid, [{ funNo: 'vol', value: levels[row] }]);
  }

  const press = ({ does, writes = [] }: PlaybackKey) => (does === 'volume' ? void chooseVolume() : applyWrites(device.uuid, writes));
  return (
    <PlayerCard style={styles.grid}>
      {keys.map((key, place) =>
        key ? (
          <Press key={place} aria-label={nameOf(key)} style={styles.cell} onPress={() => press(key)}>
            <KeyFace of={key} glyphSize={60} />
            <Text numberOfLines={2} style={styles.label}>
              {nameOf(key)}
            </Text>
          </Press>
        ) : (
          <View key={place} style={styles.cell} />
        ),
      )}
    </PlayerCard>
  );
}

const useStyles = makeStyles((theme, size) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '33.33%', height: size(206), paddingHorizontal: size(8), alignItems: 'center', justifyContent: 'center', gap: size(18) },
  label: { textAlign: 'center', fontSize: size(24), color: theme.textDefault },
}));
