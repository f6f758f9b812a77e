import { useFun } from '#/core/home/useFun';
import { checkFunCanRead } from '#/device/funs';
import { useText } from '#/locales/text';
import { useTheme } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';
import { usePageDevice } from '../../page/context';
import { MoveButtons } from '../kit/MoveButtons';
import { Gap, PanelColumn } from '../kit/PanelColumn';
import { StateSwitch } from '../kit/StateSwitch';
import { glyphsOf, useDisc } from './buttons';

/**
 * A door that reports its state has one button, which shows it. Any other has one to open and one to close, and no picture, for that would seem
 * to show how the door stands.
 */
export default function AutoDoor() {
  const t = useText();
  const { size } = useTheme();
  const isLow = useIsLow();
  const device = usePageDevice();
  const { on, send } = useFun(device, 'switch');
  const look = useDisc(200);
  if (device.pageType === 'common_auto_door' && checkFunCanRead(device, 'switch'))
    return <StateSwitch raised on={on} state={t(on ? 'separate' : 'close1')} label={t('move_open')} onPress={() => send(!on)} />;
  const glyphs = glyphsOf(device).filter(([move]) => move !== 'pause');
  return (
    <PanelColumn>
      <Gap weight={1} />
      <MoveButtons
        glyphs={glyphs}
        look={look}
        style={{ flexDirection: isLow ? 'row' : 'column', gap: size(160) }}
        onMove={(move) => send(move === 'open')}
      />
      <Gap weight={1} />
    </PanelColumn>
  );
}
