import { toast } from '#/common/overlay/toast';
import { joinWords } from '#/core/format/words';
import { chosenOf, isDryer, laundryChoices, laundryState } from '#/device/appliance/laundry';
import type { LaundryProgram } from '#/device/appliance/laundryTables';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useIsVeryLow } from '#/theme/useScreenScale';
import { GifConfig } from '../../page/GifConfig';
import { ChoiceTile, TileGrid } from '../kit/ChoiceTile';
import { Fold, Gap, PanelColumn, UnderPicture } from '../kit/PanelColumn';
import { PowerPill } from '../kit/PowerPill';
import { RunBar } from '../kit/RunBar';
import { StagePicture } from '../kit/StagePicture';
import { startOnce } from '../kit/startOnce';
import { usePageBackground } from '../kit/usePageBackground';
import { usePanelDevice } from '../kit/usePanelDevice';

/** The panel of washers and dryers. */
export default function Laundry() {
  const t = useText();
  const { device, values, on, has, write } = usePanelDevice();
  const { programmes, programme, running, started, minutesLeft } = laundryState(device, values);
  const dryer = isDryer(device);
  const deviceId = device.uuid;
  usePageBackground(dryer ? GifConfig.kavra_dryer : GifConfig.kavra_washdai, on, { ownAnimation: true });

  const openRunning = () => goTo('KavraRunning', { deviceId, title: device.name });

  function press(tapped: LaundryProgram) {
    if (!started) write([{ funNo: 'program', value: tapped.value, hold: true }]);
    else if (tapped === programme) openRunning();
    else toast(t('cannot_change_mode'));
  }

  function startOrPause() {
    if (running) return void write([{ funNo: 'start', value: 2 }]);
    startOnce(deviceId, ['work_state'], () => write([{ funNo: 'start', value: 1 }]));
    openRunning();
  }

  function detailOf(each: LaundryProgram) {
    if (each !== programme) return joinWords(each.desc, t('min_desc'));
    const water = dryer ? undefined : chosenOf(laundryChoices(device, values, 'temp_set_enum', t), values.temp_set_enum);
    return [joinWords(minutesLeft, t('min_desc')), water?.label].filter(Boolean).join(' ｜ ');
  }

  // On a phone in landscape the power button has to fit below the picture.
  const width = useIsVeryLow() ? 320 : 400;
  const bar = on ? (
    <RunBar
      buttons={[
        {
          icon: running ? 'kavra_pause' : 'kavra_running',
          label: t(running ? 'pause' : 'start'),
          lit: true,
          onPress: startOrPause,
        },
      ]}
    />
  ) : undefined;
  return (
    <PanelColumn footer={bar}>
      <Gap weight={1} />
      <StagePicture name={dryer ? 'panel/washer/kavra_dryer' : 'panel/washer/kavra_washdai'} width={width} dimmed={!on} />
      <Fold />
      <Gap weight={1} />
      {has('program') ? (
        <TileGrid name={t('mode')}>
          {programmes.map((each) => {
            const current = each === programme;
            return (
              <ChoiceTile
                key={each.value}
                title={t(each.name)}
                text={detailOf(each)}
                chosen={current}
                disabled={!on}
                dimmed={started && !current}
                action={current && !started ? { label: t('param_settings'), onPress: () => goTo('KavraConfig', { deviceId }) } : undefined}
                onPress={() => press(each)}
              />
            );
          })}
        </TileGrid>
      ) : null}
      <Gap weight={1} />
      <UnderPicture>
        <PowerPill on={on} label={t(on ? 'shutdown' : 'power_on')} onPress={() => write([{ funNo: 'switch', value: !on }])} />
      </UnderPicture>
      <Gap weight={1} />
    </PanelColumn>
  );
}
