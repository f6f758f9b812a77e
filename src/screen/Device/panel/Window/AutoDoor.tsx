import { useFun } from '#/core/home/useFun';
import { checkFunCanRead } from '#/device/funs';
import { kindOf } from '#/device/kinds';
import { DeviceUnitImg } from '#/img/devices';
import { useText } from '#/locales/text';
import { useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { MoveButtons } from '../kit/MoveButtons';
import { StateSwitch } from '../kit/StateSwitch';
import { glyphsOf, PictureAndButtons, useDisc } from './buttons';

/** A door that reports its state has one button, which shows it. Any other has one to open and one to close. */
export default function AutoDoor() {
  const t = useText();
  const { size } = useTheme();
  const device = usePageDevice();
  const { on, send } = useFun(device, 'switch');
  const look = useDisc(200);
  if (device.pageType === 'common_auto_door' && checkFunCanRead(device, 'switch'))
    return <StateSwitch raised on={on} state={t(on ? 'separate' : 'close1')} label={t('move_open')} onPress={() => send(!on)} />;
  const glyphs = glyphsOf(device).filter(([move]) => move !== 'pause');
  return (
    <PictureAndButtons picture={DeviceUnitImg[kindOf(device.pageType).look.defaultImage ?? 'list_block_auto_door']}>
      <MoveButtons glyphs={glyphs} look={look} style={{ width: size(520) }} onMove={(move) => send(move === 'open')} />
    </PictureAndButtons>
  );
}
