import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import type { GlyphName } from '#/common/display/AppIcon';
import { addListener } from '#/core/events/bus';
import { applyWrites } from '#/core/home/control';
import { useDevice } from '#/core/home/useDevice';
import { useDeviceFunValMap } from '#/core/home/values';
import { useOnEvents } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { curtainCommand, curtainGlyph, isDoubleCurtain, movesOf, positionOf, type Halves, type Move } from '#/device/curtain';
import { checkHasFun } from '#/device/funs';
import { kindOf } from '#/device/kinds';
import { useText, type TextKey } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { useDisabledOperation } from './context';
import { TileGlyph, TilePicture, TileWords } from './Face';
import { Tile } from './Tile';
import { GlyphButton } from './TileButtons';

type Props = { device: DeviceRecord };

/** A curtain, a blind or a projector's screen. */
export function CurtainUnit({ device }: Props) {
  const { theme } = useTheme(colors);
  const t = useText();
  const properties = useProperties(device);
  const position = positionOf({ ...device, properties }, useDeviceFunValMap(device.uuid));
  const move = useCurtainMove(device);
  const picture = kindOf(device.pageType).look.defaultImage;
  const info = position && t(position.side === 'open' ? 'open_percent' : 'closed_percent', { value: position.percent });
  return (
    <Tile device={device} shape="low" halo={{ color: theme.curtain, strength: 1 }} buttons={<Moves device={device} onMove={move} />}>
      {picture ? (
        <TilePicture device={device} shape="low" name={picture} />
      ) : (
        <TileGlyph device={device} shape="low" name={curtainGlyph(device)} color={theme.curtain} />
      )}
      <TileWords device={device} shape="low" info={info} />
    </Tile>
  );
}

export const WindowUnit = ({ device }: Props) => (
  <Tile device={device} shape="low" buttons={<Moves device={device} onMove={(way) => send(device, way)} />}>
    <TilePicture device={device} shape="low" name={kindOf(device.pageType).look.defaultImage ?? 'windowpng'} />
    <TileWords device={device} shape="low" />
  </Tile>
);

function send(device: DeviceRecord, move: Move, halves?: Halves) {
  for (const { deviceId, writes } of curtainCommand(device, move, halves)) applyWrites(deviceId, writes);
}

/** Returns the function that moves a curtain, or both halves of a double one. */
export function useCurtainMove(device: DeviceRecord) {
  const withHalves = useHalves(device);
  return (move: Move) => withHalves((halves) => send(device, move, halves));
}

const askedForProperties = new Set<string>();
addListener('pushes_missed', () => askedForProperties.clear());

/**
 * Loads the properties, which say whether the user wants to read how far the curtain is closed, or open. Once in a run of the app is
 * enough, and once after each gap, in which another phone may have changed them: a list shows the same tile anew whenever it scrolls by.
 */
function useProperties(device: DeviceRecord) {
  const deviceId = checkHasFun(device, 'position') ? device.uuid : undefined;
  const { properties } = useDevice(deviceId);
  const known = !!properties;
  function ask() {
    if (!deviceId || (known && askedForProperties.has(deviceId))) return;
    askedForProperties.add(deviceId);
    ServiceApi.getDeviceProperties({ deviceId }, { silent: true }).catch(() => askedForProperties.delete(deviceId));
  }
  const askIfUnknown = useEffectEvent(ask);
  useEffect(() => askIfUnknown(), [deviceId, known]);
  useOnEvents(['pushes_missed'], ask);
  return properties;
}

/** The request shows its own failure. */
const askHalves = (deviceId: string) => ServiceApi.getCurtainChildDevice({ deviceId }).catch(() => undefined);

/** Runs a step with a double curtain's halves. They are asked for when the tile shows, and again by a tap that finds them unknown. */
function useHalves(device: DeviceRecord) {
  const double = isDoubleCurtain(device) ? device.uuid : undefined;
  const known = useRef<Halves>(undefined);
  const taps = useRef(0);
  const onlyShown = useDisabledOperation();

  useEffect(() => {
    if (double && !onlyShown) void askHalves(double).then((halves) => (known.current = halves ?? known.current));
  }, [double, onlyShown]);

  return (step: (halves?: Halves) => void) => {
    taps.current += 1;
    if (!double || known.current) return step(known.current);
    const tap = taps.current;
    void askHalves(double).then((halves) => {
      known.current = halves ?? known.current;
      // Answers can overtake each other: only the last wish counts.
      if (tap === taps.current) step(known.current);
    });
  };
}

export const moveFaces: Record<Move, [GlyphName, TextKey]> = {
  close: ['list_block_curtain_close', 'move_close'],
  open: ['list_block_curtain_open', 'move_open'],
  down: ['list_block_curtion_down', 'move_close'],
  up: ['list_block_curtiona_up', 'move_open'],
  pause: ['list_block_curtain_pause', 'pause'],
};

function Moves({ device, onMove }: Props & { onMove: (move: Move) => void }) {
  const t = useText();
  const styles = useStyles();
  return (
    <View style={styles.moves}>
      {movesOf(device).map((move) => (
        <GlyphButton key={move} glyph={moveFaces[move][0]} label={t(moveFaces[move][1])} onPress={() => onMove(move)} />
      ))}
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({ moves: { position: 'absolute', top: size(15), right: size(16), flexDirection: 'row' } }));
