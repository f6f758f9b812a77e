import { useFun } from '#/core/home/useFun';
import { optionsOf, projectorOf } from '#/device/audioVideo';
import { checkHasFun } from '#/device/funs';
import { useText } from '#/locales/text';
import { usePageDevice } from '../../page/context';
import { CommonSliderItem } from '../kit/CommonSliderItem';
import { CommonSwitchItem } from '../kit/CommonSwitchItem';
import { Fold, Gap, PanelColumn, UnderPicture } from '../kit/PanelColumn';
import { StagePicture } from '../kit/StagePicture';
import { Operations, PickerRow, Rows } from './pieces';

const source = { funNo: 'source', label: 'input_source', pickerTitle: 'select_signal_source' } as const;

const sliders = [
  { funNo: 'bright', label: 'brightness', icon: 'camera_bright' },
  { funNo: 'ratio', label: 'contrast_ratio', icon: 'camera_contrast' },
] as const;

export default function Projector() {
  const t = useText();
  const device = usePageDevice();
  const power = useFun(device, 'switch');
  // One without a power function can't be off.
  const on = power.on || !power.present;
  const { operations, sheetRows } = projectorOf(device);

  const row = ({ funNo, label, pickerTitle }: (typeof sheetRows)[number]) => (
    <PickerRow key={funNo} funNo={funNo} title={t(label)} pickerTitle={t(pickerTitle)} options={optionsOf(device, funNo)} disabled={!on} />
  );
  const sheet = operations.length + sheetRows.length > 0 && (
    <>
      <Operations operations={operations} />
      {sheetRows.map(row)}
    </>
  );
  return (
    <PanelColumn>
      <StagePicture name={on ? 'panel/media/projector_on' : 'panel/media/projector_off'} width={480} dimmed={!on} />
      <Fold />
      <Rows>
        {checkHasFun(device, source.funNo) ? row(source) : null}
        {sliders.map(({ funNo, label, icon }) =>
          checkHasFun(device, funNo) ? <CommonSliderItem key={funNo} funNo={funNo} title={t(label)} icon={icon} disabled={!on} /> : null,
        )}
      </Rows>
      <UnderPicture>
        <CommonSwitchItem switchVal={on} showBtn={power.present}>
          {sheet}
        </CommonSwitchItem>
      </UnderPicture>
      <Gap weight={1} />
    </PanelColumn>
  );
}
