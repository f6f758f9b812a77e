import { checkParseFloat } from '#/core/format/check';
import { useDeviceFunValMap } from '#/core/home/values';
import { useText } from '#/locales/text';
import { useTheme } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';
import { usePageDevice } from '../../page/context';
import { ReadingsRow } from '../kit/ReadingsCard';
import { StagePicture } from '../kit/StagePicture';
import { PictureCard } from './pieces';

export default function WaterMeter() {
  const t = useText();
  const color = useTheme().theme.blueText;
  const { water, voltage } = useDeviceFunValMap(usePageDevice().uuid);
  const readings = [
    { text: `${checkParseFloat(water)}m³`, caption: t('water_consumption'), color },
    { text: `${checkParseFloat(voltage)}V`, caption: t('voltage'), color },
  ];
  return (
    <PictureCard>
      <StagePicture name="panel/sensor/water_mete" width={useIsLow() ? 280 : 500} style={{ maxWidth: '100%' }} />
      <ReadingsRow readings={readings} style={{ alignSelf: 'stretch' }} />
    </PictureCard>
  );
}
