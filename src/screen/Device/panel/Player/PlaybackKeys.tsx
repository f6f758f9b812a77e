import { useState } from 'react';
import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { FittingText } from '#/common/display/FittingText';
import { applyWrites } from '#/core/home/control';
import { getDeviceFunValMap, useDeviceFunValMap } from '#/core/home/values';
import { getCurFunValName } from '#/device/funs';
import { playerCommand, playerPlays } from '#/device/player';
import { playbackKeys, type PlaybackKey } from '#/device/playerKeys';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { KeyFace, useKeyName } from '../kit/keys/KeyFace';
import { pickFunValue } from '../kit/pickFunValue';
import { AppsSheet } from './AppsSheet';
import { PlayerCard } from './PlayerCard';

/** The playing page of a player that tells no position. */
export function PlaybackKeys() {
  const t = useText();
  const styles = useStyles();
  const device = usePageDevice();
  const values = useDeviceFunValMap(device.uuid);
  const [showsApps, showApps] = useState(false);
  const rows = playbackKeys(device);
  if (rows.length === 0) return null;

  const plays = playerPlays(values);
  const faces: Partial<Record<NonNullable<PlaybackKey['does']>, PlaybackKey>> = {
    toggle: { name: plays ? 'pause' : 'play', glyph: plays ? 'video_control_pause' : 'video_control_play' },
    resolution: { name: 'resolution', text: getCurFunValName(device, 'resolution_sel', values.resolution_sel ?? '') || t('unknown') },
  };

  function press({ does, writes = [] }: PlaybackKey) {
    if (does === 'resolution') return void pickFunValue(device, 'resolution_sel', t('select_resolution'), { hold: true });
    applyWrites(device.uuid, does === 'toggle' ? playerCommand(device, getDeviceFunValMap(device.uuid), 'toggle') : writes);
    if (does === 'apps') showApps(true);
  }

  return (
    <PlayerCard>
      {rows.map((row, line) => (
        <View key={line} style={styles.row}>
          {row.map((key, place) =>
            key ? (
              <Key key={place} face={(key.does && faces[key.does]) ?? key} onPress={() => press(key)} />
            ) : (
              <View key={place} style={styles.cell} />
            ),
          )}
        </View>
      ))}
      <AppsSheet visible={showsApps} onClose={() => showApps(false)} />
    </PlayerCard>
  );
}

function Key({ face, onPress }: { face: PlaybackKey; onPress: () => void }) {
  const styles = useStyles();
  const nameOf = useKeyName();
  const name = nameOf(face);
  return (
    <Press aria-label={face.text && face.name ? `${name}, ${face.text}` : name} style={styles.cell} onPress={onPress}>
      {face.glyph ? (
        <KeyFace of={face} glyphSize={60} />
      ) : (
        <View style={styles.word}>
          <FittingText style={styles.text}>{face.text ?? name}</FittingText>
        </View>
      )}
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { flexDirection: 'row' },
  cell: { flex: 1, height: size(180), alignItems: 'center', justifyContent: 'center' },
  word: {
    minWidth: size(180),
    maxWidth: '94%',
    height: size(54),
    paddingHorizontal: size(12),
    justifyContent: 'center',
    borderRadius: size(27),
    borderWidth: size(1),
    borderColor: theme.listTextRightIcon,
  },
  text: { textAlign: 'center', fontSize: size(24), color: theme.textDefault },
}));
