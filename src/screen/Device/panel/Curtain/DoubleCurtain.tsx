import { useState } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { SegmentedSwitch } from '#/common/button/SegmentedSwitch';
import { Slider } from '#/common/slider/Slider';
import { applyWrites, type Write } from '#/core/home/control';
import { useFun } from '#/core/home/useFun';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { closedShare, motorsOf, moveWrites } from '#/device/curtain';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { MoveButtons, type MoveGlyphs } from '../kit/MoveButtons';
import { Fold, PanelColumn, Stage } from '../kit/PanelColumn';
import { useCards } from './cards';
import { colors } from './colors';
import { Daylight } from './Daylight';
import { DoubleCurtainDrawing } from './drawings/DoubleCurtainDrawing';

const tabs = ['group1', 'fabric_curtain', 'sheer_curtain'] as const;

// prettier-ignore
const glyphs: MoveGlyphs = [['open', 'curtain_open'], ['pause', 'curtain_pause'], ['close', 'curtain_close']];

const useClosed = (uuid: string | undefined) => Math.trunc(closedShare(useFun({ uuid }, 'position').value));

/** A fabric and a sheer curtain. Each is a device of its own, and all commands go to them. */
export default function DoubleCurtain() {
  const styles = useStyles();
  const cards = useCards();
  const { theme } = useTheme(colors);
  const t = useText();
  const device = usePageDevice();
  const deviceId = device.uuid;
  const { data: halves, failed, reload } = useLoad(() => ServiceApi.getCurtainChildDevice({ deviceId }), [deviceId]);
  const [tab, setTab] = useState<(typeof tabs)[number]>('group1');
  const [dragged, setDragged] = useState<number>();

  const withFabric = tab !== 'sheer_curtain';
  const withSheer = tab !== 'fabric_curtain';
  const fabric = useClosed(halves?.[1]);
  const sheer = useClosed(halves?.[2]);
  const closed = dragged ?? Math.max(withFabric ? fabric : 0, withSheer ? sheer : 0);
  const drawn = { group1: { fabric, sheer }, fabric_curtain: { fabric: closed }, sheer_curtain: { sheer: closed } }[tab];
  const motors = motorsOf(device, { 1: withFabric ? halves?.[1] : undefined, 2: withSheer ? halves?.[2] : undefined });
  const disabled = motors.length === 0;
  const send = (writes: Write[]) => motors.forEach((motor) => applyWrites(motor, writes));

  function release(value: number) {
    setDragged(undefined);
    send([{ funNo: 'position', value, hold: true }]);
  }

  return (
    <PanelColumn>
      <Daylight open={1 - (tab === 'fabric_curtain' ? closed : fabric) / 100} middle={300} />
      <SegmentedSwitch
        options={tabs.map((value) => ({ value, label: t(value) }))}
        value={tab}
        onChange={setTab}
        cellWidth={230}
        height={80}
        radius={40}
        style={styles.tabs}
      />
      <Stage>
        <DoubleCurtainDrawing {...drawn} dragged={dragged !== undefined} />
      </Stage>
      <Fold />
      <MoveButtons
        glyphs={glyphs}
        look={{ diameter: 80, glyphSize: 70, fill: theme.curtainDisc, ink: theme.doubleInk }}
        disabled={disabled}
        style={[cards.card, cards.buttons]}
        onMove={(move) => send(moveWrites(move))}
      />
      <View style={[cards.card, styles.position]}>
        <Text style={styles.title}>
          {t('position_close_percent')} <Text style={styles.percent}>{`${closed}%`}</Text>
        </Text>
        <Slider
          thick
          name={t('position_close_percent')}
          value={closed}
          range={{ min: 0, max: 100, step: 1 }}
          unit="%"
          restColor={theme.curtainDisc}
          disabled={disabled}
          onPreview={setDragged}
          onSend={release}
        />
      </View>
      {failed ? <Button small kind="quiet" label={t('refresh')} onPress={reload} /> : null}
    </PanelColumn>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  tabs: { marginTop: size(20), marginBottom: size(40) },
  position: { height: size(220), paddingTop: size(46), paddingHorizontal: size(40), gap: size(20) },
  title: { fontSize: size(28), fontVariant: ['tabular-nums'], color: theme.textDefault },
  percent: { color: theme.text9 },
}));
