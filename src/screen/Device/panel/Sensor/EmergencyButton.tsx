import { useFun } from '#/core/home/useFun';
import { useText } from '#/locales/text';
import { useIsLow } from '#/theme/useScreenScale';
import { usePageDevice } from '../../page/context';
import { PageText } from '../kit/PageText';
import { StagePicture } from '../kit/StagePicture';
import { PictureCard } from './pieces';

export default function EmergencyButton() {
  const t = useText();
  const device = usePageDevice();
  const { on } = useFun(device, 'status');
  return (
    <PictureCard>
      <StagePicture name={on ? 'panel/sensor/emergency_on' : 'panel/sensor/emergency_off'} width={useIsLow() ? 280 : 500} />
      <PageText units={48} numberOfLines={1} aria-live="polite">
        {t(on ? 'triggered' : device.online === false ? 'offline' : 'under_monitoring')}
      </PageText>
    </PictureCard>
  );
}
