import { useFun } from '#/core/home/useFun';
import { checkHasFun, getDeviceFunValidValsArray } from '#/device/funs';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { CommonSwitchIconBtn } from '../kit/CommonSwitchIconBtn';
import { CommonSwitchItem } from '../kit/CommonSwitchItem';
import { CommonTextBtnBox } from '../kit/CommonTextBtnBox';
import { PanelCard } from '../kit/PanelCard';
import { Fold, Gap, PanelColumn, UnderPicture } from '../kit/PanelColumn';
import { StagePicture } from '../kit/StagePicture';
import { useSurface } from '../kit/surface';
import { PickerRow } from './pieces';

const volumeKeys = [
  { funNo: 'volplus', label: 'vol', sign: '+', glyph: 'projector_vol_add' },
  { funNo: 'volsub', label: 'vol', sign: '-', glyph: 'projector_vol_reduce' },
  { funNo: 'microphonevolinc', label: 'combined_microphone_volume', sign: '+', glyph: 'projector_mic_vol_add' },
  { funNo: 'microphonevolredu', label: 'combined_microphone_volume', sign: '-', glyph: 'projector_mic_vol_reduce' },
] as const;

export default function PJLinkProjector() {
  const styles = useStyles();
  const t = useText();
  const surface = useSurface();
  const device = usePageDevice();
  const power = useFun(device, 'switch');
  // One without a power function can't be off.
  const on = power.on || !power.present;
  const has = (funNo: FunKey) => checkHasFun(device, funNo);
  return (
    <PanelColumn>
      <StagePicture name={on ? 'panel/media/projector_on' : 'panel/media/projector_off'} width={480} dimmed={!on} />
      <Fold />
      <PanelCard dimmed={!on} style={[styles.volume, has('volplus') && has('microphonevolinc') && styles.crowded]}>
        {volumeKeys.map(({ funNo, label, sign, glyph }) =>
          has(funNo) ? (
            <CommonSwitchIconBtn
              key={funNo}
              funNo={funNo}
              text={t(label) + sign}
              trueIconName={glyph}
              iconSize={60}
              iconColor={surface.text}
              backgroundColor="transparent"
              disabled={!on}
              style={styles.key}
            />
          ) : null,
        )}
      </PanelCard>
      {has('source') ? (
        <PickerRow
          funNo="source"
          title={t('input_source')}
          pickerTitle={t('select_input_source')}
          options={getDeviceFunValidValsArray(device, 'source')}
          disabled={!on}
        />
      ) : null}
      <CommonTextBtnBox funNoList={['video_mute', 'audio_mute', 'image_suppression']} disabled={!on} />
      <Gap weight={100} />
      <UnderPicture>
        <CommonSwitchItem showBtn={power.present} />
      </UnderPicture>
      <Gap weight={196} />
    </PanelColumn>
  );
}

const useStyles = makeStyles((_, size) => ({
  volume: {
    minHeight: size(200),
    paddingHorizontal: size(155),
    flexDirection: 'row',
    paddingTop: size(40),
    paddingBottom: size(30),
    alignItems: 'flex-start',
    justifyContent: 'space-between',
  },
  crowded: { paddingHorizontal: size(30) },
  // The card is dimmed already.
  key: { width: size(158), flexShrink: 1, gap: size(10), opacity: 1 },
}));
