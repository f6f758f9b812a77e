import { applyWrites } from '#/core/home/control';
import { useFun } from '#/core/home/useFun';
import { moveWrites } from '#/device/curtain';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { MoveButtons, type MoveGlyphs } from '../kit/MoveButtons';
import { Fold, PanelColumn } from '../kit/PanelColumn';
import { StagePicture } from '../kit/StagePicture';
import { colors } from './colors';
import { Daylight } from './Daylight';

// prettier-ignore
const glyphs: MoveGlyphs = [['close', 'list_block_curtain_close'], ['pause', 'list_block_curtain_pause'], ['open', 'list_block_curtain_open']];

/** A roller shade that reports what it is doing, but not where it is. */
export default function UpperCurtain() {
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const device = usePageDevice();
  const status = useFun(device, 'status');
  return (
    <PanelColumn>
      <Daylight open={0.5} middle={340} />
      <StagePicture name="panel/curtain/upper_dark" width={548} height={480} style={styles.picture} />
      <Fold />
      <MoveButtons
        glyphs={glyphs}
        look={{ diameter: 100, glyphSize: 80, ink: theme.textDefault }}
        highlight={{ status: status.value, fill: theme.currentDisc }}
        style={styles.buttons}
        onMove={(move) => applyWrites(device.uuid, moveWrites(move))}
      />
    </PanelColumn>
  );
}

const useStyles = makeStyles((_, size) => ({
  picture: { marginTop: size(100), marginBottom: size(200) },
  buttons: { width: size(470), marginBottom: size(20) },
}));
