import { useFun } from '#/core/home/useFun';
import { kindOf } from '#/device/kinds';
import { useText } from '#/locales/text';
import { useIsLow } from '#/theme/useScreenScale';
import { usePageDevice } from '../../page/context';
import { PageText } from '../kit/PageText';
import { PictureCard, SensorGlyph } from './pieces';

export default function EmergencyButton() {
  const t = useText();
  const device = usePageDevice();
  const { on } = useFun(device, 'status');
  const { iconName, trueColor } = kindOf(device.pageType).look;
  return (
    <PictureCard>
      <SensorGlyph name={iconName} color={trueColor} lit={on} units={useIsLow() ? 280 : 500} />
      <PageText units={48} numberOfLines={1} aria-live="polite">
        {t(on ? 'triggered' : 'under_monitoring')}
      </PageText>
    </PictureCard>
  );
}
