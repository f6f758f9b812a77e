import { toast } from '#/common/overlay/toast';
import { useFun } from '#/core/home/useFun';
import { amplifierOf, optionsOf } from '#/device/audioVideo';
import { useText } from '#/locales/text';
import { useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { CommonSliderItem } from '../kit/CommonSliderItem';
import { CommonSwitchItem } from '../kit/CommonSwitchItem';
import { Fold, Gap, PanelColumn, UnderPicture } from '../kit/PanelColumn';
import { StagePicture } from '../kit/StagePicture';
import { Operations, PickerRow, Rows } from './pieces';

export default function Amplifier() {
  const t = useText();
  const { size } = useTheme();
  const device = usePageDevice();
  const { powerKey, pageRows, hasVolume, operations, sheetRows, microphones } = amplifierOf(device);
  const power = useFun(device, powerKey ?? 'switch');
  const mute = useFun(device, 'mute');
  const muted = mute.present && mute.on;
  const on = !powerKey || power.on;

  function row({ funNo, label, name }: (typeof pageRows)[number]) {
    const title = label ? t(label) : name;
    return (
      <PickerRow
        key={funNo}
        funNo={funNo}
        title={title}
        pickerTitle={t('select_named', { name: title })}
        options={optionsOf(device, funNo)}
        disabled={!on}
        onEmpty={() => toast(t('poweramp_nosupport_tip'))}
      />
    );
  }

  const sheet = operations.length + sheetRows.length + microphones.length > 0 && (
    <>
      <Operations operations={operations} />
      {sheetRows.map(row)}
      {microphones.map(({ funNo, label }) => (
        <CommonSliderItem key={funNo} funNo={funNo} title={t(label)} icon="mine_voice" />
      ))}
    </>
  );
  return (
    <PanelColumn>
      <StagePicture
        name={on ? 'panel/media/amplifier_on' : 'panel/media/amplifier_off'}
        width={400}
        dimmed={!on}
        style={{ marginVertical: size(10) }}
      />
      <Fold />
      <Rows>
        {pageRows.map(row)}
        {hasVolume ? (
          <CommonSliderItem
            isVol
            funNo="vol"
            title={t('vol')}
            icon={muted ? 'player_btn_mute' : 'player_volume'}
            iconClick={mute.present ? () => mute.send(!mute.on) : undefined}
            disabled={!on}
            locked={muted}
          />
        ) : null}
      </Rows>
      <UnderPicture>
        <CommonSwitchItem switchVal={on} showBtn={!!powerKey} onPress={() => power.send(!on, { hold: true })}>
          {sheet}
        </CommonSwitchItem>
      </UnderPicture>
      <Gap weight={1} />
    </PanelColumn>
  );
}
