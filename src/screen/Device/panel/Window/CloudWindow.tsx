import { useEffect } from 'react';
import { View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { checkParseInt } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { useFun } from '#/core/home/useFun';
import { useOnEvents } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { closedShare, moveWrites, type Move } from '#/device/curtain';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { MoveButtons, type MoveGlyphs } from '../kit/MoveButtons';
import { Fold, Gap, PanelColumn, Stage } from '../kit/PanelColumn';
import { colors } from './colors';
import { Position } from './WindowOpener';

const glyphs: MoveGlyphs = [
  ['open', 'curtain_btn_open'],
  ['pause', 'curtain_btn_pause'],
  ['close', 'curtain_btn_close'],
];

/** After this time the drive has reported to its maker's cloud what it does. */
const TOLD_MS = 2000;

/** The drive reports to its maker's cloud alone, so the home has to ask there. New values come as from any device. */
async function askItsCloud(deviceId: string) {
  const { code, msg } = await ServiceApi.syncDeviceFuns({ homeDeviceId: deviceId });
  if (code !== '200') console.warn('The window was not synchronised.', msg);
  return code === '200';
}

export default function CloudWindow() {
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const { uuid: deviceId } = usePageDevice();
  const status = useFun({ uuid: deviceId }, 'status').value;
  useEffect(() => {
    void (async () => {
      if (await askItsCloud(deviceId)) await ServiceApi.getDevicePageInfo({ deviceId });
    })();
  }, [deviceId]);
  useOnEvents(['pushes_missed'], () => void askItsCloud(deviceId));

  function move(to: Move) {
    applyWrites(deviceId, moveWrites(to));
    // Also when the page has closed meanwhile: its tile shows the state, too.
    setTimeout(() => void askItsCloud(deviceId), TOLD_MS);
  }

  return (
    <PanelColumn>
      <Gap weight={100} />
      <Stage>
        <Sashes />
      </Stage>
      <Fold />
      <Gap weight={100} />
      <Position />
      <Gap weight={100} />
      <MoveButtons
        glyphs={glyphs}
        look={{ diameter: 120, glyphSize: 60, ink: theme.restingMove, fill: theme.circleBgColor, shadow: theme.circleShadow }}
        highlight={{ status: String(checkParseInt(status)), ink: theme.textDefault }}
        style={styles.keys}
        onMove={move}
      />
      <Gap weight={200} />
    </PanelColumn>
  );
}

/** The sashes slide in from both sides until they fill the frame. */
function Sashes() {
  const styles = useStyles();
  const { size } = useTheme();
  const closed = closedShare(useFun(usePageDevice(), 'position').value);
  const offset = size(16 + 1.6 * closed);
  return (
    <View style={styles.window}>
      <CommonImage name="panel/window/win_frame" style={styles.frame} />
      <CommonImage name="panel/window/win_num" style={[styles.sash, { left: offset }]} />
      <CommonImage name="panel/window/win_num" style={[styles.sash, { right: offset }]} />
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  keys: { width: size(560) },
  window: { width: size(720), height: size(508), alignItems: 'center' },
  frame: { width: size(395), height: size(508) },
  sash: { position: 'absolute', top: size(10), width: size(166), height: size(488) },
}));
