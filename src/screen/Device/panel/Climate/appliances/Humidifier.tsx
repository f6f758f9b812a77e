import { View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { checkParseInt } from '#/core/format/check';
import { rangeOf } from '#/device/climate';
import { CONTINUOUS, humiditySetting, nextHumidity } from '#/device/climateAir';
import { allNamedOptions } from '#/device/climateOptions';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { makeStyles } from '#/theme/theme';
import { GifConfig } from '../../../page/GifConfig';
import { ChoiceButton, ButtonRow, SheetButton } from '../../kit/ModeControl';
import { Fold, Gap, PanelColumn, ReadingsLine, Stage, Top } from '../../kit/PanelColumn';
import { StepperSheet } from '../../kit/SliderModal';
import { usePageBackground } from '../../kit/usePageBackground';
import { useSheetTint } from '../colors';
import { PanelAnimation } from '../PanelAnimation';
import { PowerRow } from '../PowerRow';
import { usePanelDevice } from '../../kit/usePanelDevice';

export default function Humidifier() {
  const t = useText();
  const tint = useSheetTint('teal');
  const { device, values, on, write } = usePanelDevice();
  const target = checkParseInt(values.humidity_set);
  const range = rangeOf(device, 'humidity_set', { min: 40, max: CONTINUOUS, step: 5 });
  // The slider's last stop stands for "continuous".
  const stops = { ...range, max: range.min + 5 * range.step };
  const choice = (funNo: FunKey) => ({ funNo, options: allNamedOptions(device, funNo), tint, veiled: true, staysOpen: true, hold: false });
  usePageBackground(GifConfig.humidifier, on, { ownAnimation: true });

  return (
    <PanelColumn>
      <Top weight={300}>
        <Stage>{on ? <Mist /> : null}</Stage>
        <Gap weight={70} least={0} />
        <ReadingsLine
          texts={[
            `${t('combined_indoor_temperature')} ${checkParseInt(values.temp_current)}℃`,
            `${t('combined_indoor_humidity')} ${checkParseInt(values.humidity_current)}%`,
          ]}
        />
        <Gap weight={230} least={0} />
      </Top>
      <Stage>
        <Body on={on} />
      </Stage>
      <Fold />
      <Gap weight={90} />
      <ButtonRow>
        <SheetButton
          icon="aircon_mode_hum"
          label={t('humidity')}
          disabled={!on}
          sheet={(opened) => (
            <StepperSheet
              {...opened}
              tint={tint}
              veiled
              titled
              value={Math.min(target, stops.max)}
              text={String(target)}
              unit="%"
              range={stops}
              marks={[...[0, 1, 2, 3, 4].map((stop) => String(range.min + stop * range.step)), 'F(%RH)']}
              next={(direction) => nextHumidity(target, direction, range)}
              onSend={(percent) => write([{ funNo: 'humidity_set', value: humiditySetting(percent), hold: true }])}
            />
          )}
        />
        <ChoiceButton {...choice('work_mode')} icon="humidifier_light" label={t('light')} disabled={!on} />
        <ChoiceButton {...choice('level')} icon="humidifier_fog_amout" label={t('amount_fog')} disabled={!on || target !== CONTINUOUS} />
      </ButtonRow>
      <Gap weight={134} />
      <PowerRow />
      <Gap weight={196} />
    </PanelColumn>
  );
}

function Mist() {
  const styles = useStyles();
  return (
    <View style={styles.air}>
      <PanelAnimation name="mist" style={styles.mist} />
    </View>
  );
}

function Body({ on }: { on: boolean }) {
  const styles = useStyles();
  return <CommonImage name={on ? 'panel/humidifier/humidifier_on' : 'panel/humidifier/humidifier_off'} style={styles.body} />;
}

const useStyles = makeStyles((_, size) => ({
  body: { width: size(234), height: size(383) },
  // The mist rises from inside the body, which is drawn over it.
  air: { position: 'absolute', top: 0, bottom: size(-78), justifyContent: 'flex-end' },
  mist: { width: size(438), height: size(478), flexShrink: 1 },
}));
