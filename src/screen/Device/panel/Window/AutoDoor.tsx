import { Press } from '#/common/button/Press';
import { useFun } from '#/core/home/useFun';
import { checkFunCanRead } from '#/device/funs';
import { kindOf } from '#/device/kinds';
import { DeviceUnitImg } from '#/img/devices';
import { useText } from '#/locales/text';
import { useLook } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { MoveButtons } from '../kit/MoveButtons';
import { PanelColumn } from '../kit/PanelColumn';
import { StagePicture } from '../kit/StagePicture';
import { glyphsOf, PictureAndKeys, useDisc } from './buttons';

/** A door that reports its state has one key, which shows it. Any other has one to open and one to close. */
export default function AutoDoor() {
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
    <PictureAndKeys picture={DeviceUnitImg[kindOf(device.pageType).look.defaultImage ?? 'list_block_auto_door']}>
      <MoveButtons glyphs={glyphs} look={look} style={{ width: size(520) }} onMove={(move) => send(move === 'open')} />
    </PictureAndKeys>
  );
}
