import { Press } from '#/common/button/Press';
import { useFun } from '#/core/home/useFun';
import { checkFunCanRead } from '#/device/funs';
import { useText } from '#/locales/text';
import { useLook } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { MoveButtons } from '../kit/MoveButtons';
import { PanelColumn } from '../kit/PanelColumn';
import { StagePicture } from '../kit/StagePicture';
import { Centred, glyphsOf, useColumn, useDisc } from './buttons';

/** A door that reports its state has one key, which shows it. Any other has one to open and one to close. */
export default function AutoDoor() {
  const column = useColumn();
  const { size } = useLook();
  const t = useText();
  const device = usePageDevice();
  const { on, send } = useFun(device, 'switch');
  const look = useDisc(200);
  if (device.pageType === 'common_auto_door' && checkFunCanRead(device, 'switch'))
    return (
      <PanelColumn>
        <Press role="switch" aria-label={t('move_open')} aria-checked={on} style={{ marginTop: size(266) }} onPress={() => send(!on)}>
          <StagePicture name={on ? 'panel/switch/switch_on' : 'panel/switch/switch_off'} width={348} />
        </Press>
      </PanelColumn>
    );
  const glyphs = glyphsOf(device).filter(([move]) => move !== 'pause');
  return (
    <Centred>
      <MoveButtons glyphs={glyphs} look={look} style={column.buttons} onMove={(move) => send(move === 'open')} />
    </Centred>
  );
}
