import { applyWrites } from '#/core/home/control';
import { useText } from '#/locales/text';
import { usePageDevice } from '../../page/context';
import { DiscButton } from '../kit/MoveButtons';
import { Fold, Gap, PanelColumn } from '../kit/PanelColumn';
import { StagePicture } from '../kit/StagePicture';
import { useDisc } from './buttons';

/** A motorised insect screen has one command, like the one button on its frame. */
export default function WindowScreen() {
  const t = useText();
  const { uuid } = usePageDevice();
  const look = useDisc(200);
  return (
    <PanelColumn>
      <Gap weight={2} />
      <StagePicture name="panel/window/screen" width={480} />
      <Fold />
      <Gap weight={2} />
      <DiscButton
        {...look}
        glyph="remote_switch"
        label={t('Switch')}
        onPress={() => applyWrites(uuid, [{ funNo: 'status', value: true }])}
      />
      <Gap weight={3} />
    </PanelColumn>
  );
}
