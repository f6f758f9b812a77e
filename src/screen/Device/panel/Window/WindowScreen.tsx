import { applyWrites } from '#/core/home/control';
import { useText } from '#/locales/text';
import { usePageDevice } from '../../page/context';
import { DiscButton } from '../kit/MoveButtons';
import { PictureAndButtons, useDisc } from './buttons';

/** A motorised insect screen has one command, like the one button on its frame. */
export default function WindowScreen() {
  const t = useText();
  const { uuid } = usePageDevice();
  const look = useDisc(200);
  return (
    <PictureAndButtons picture="panel/window/screen">
      <DiscButton
        {...look}
        glyph="remote_switch"
        label={t('Switch')}
        onPress={() => applyWrites(uuid, [{ funNo: 'status', value: true }])}
      />
    </PictureAndButtons>
  );
}
