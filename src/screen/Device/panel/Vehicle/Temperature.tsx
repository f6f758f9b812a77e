import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { toast } from '#/common/overlay/toast';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { Fold, Gap, PanelColumn } from '../kit/PanelColumn';
import { CarButton, ButtonLine, WindowButton } from './pieces';
import { allOff, Seats } from './Seats';
import type { CarProps } from './useCar';

const STEP = 0.5;

/** Climate and heating. */
export function Temperature(car: CarProps) {
  const styles = useStyles();
  const t = useText();
  const { uuid, state, command } = car;
  const { climateOn = false, settingTemp = 0, minTemp = -Infinity, maxTemp = Infinity, insideTemp = '', outsideTemp = '' } = state;
  const ink = !climateOn && styles.resting;

  /** What heats or cools needs the climate control. */
  function whileOn(act: () => void) {
    if (climateOn) act();
    else toast(t('please_turn_on_aircon'));
  }

  function step(by: number) {
    const temp = settingTemp + by;
    if (temp >= minTemp && temp <= maxTemp) command(() => ServiceApi.setClimateTemp({ uuid, temp }), { settingTemp: temp });
  }

  function toggleClimate() {
    const status = !climateOn;
    command(() => ServiceApi.changeClimateStatus({ uuid, status }), { climateOn: status, ...(climateOn && allOff) });
  }

  return (
    <PanelColumn>
      <Seats {...car} whileOn={whileOn} />
      <Text style={[styles.readings, ink]}>{`${t('inner')} ${insideTemp}℃  ${t('car_outside')} ${outsideTemp}℃`}</Text>
      <Fold />
      <Gap weight={1} />
      <ButtonLine>
        <CarButton icon="tesla_switch" label={t(climateOn ? 'device_off' : 'device_on')} lit={climateOn} onPress={toggleClimate} />
        <View style={styles.stepper}>
          <StepButton plus={false} lit={climateOn} onPress={() => whileOn(() => step(-STEP))} />
          <Text allowFontScaling={false} style={[styles.degrees, ink]}>
            {settingTemp.toFixed(1)}
          </Text>
          <StepButton plus lit={climateOn} onPress={() => whileOn(() => step(STEP))} />
        </View>
        <WindowButton {...car} />
      </ButtonLine>
      <Gap weight={1} />
    </PanelColumn>
  );
}

function StepButton({ plus, lit, onPress }: { plus: boolean; lit: boolean; onPress: () => void }) {
  const { theme, size } = useTheme();
  const t = useText();
  return (
    <Press aria-label={t(plus ? '自增' : '自减')} hitSlop={size(16)} activeOpacity={0.5} onPress={() => onPress()}>
      {/* The glyphs are named after the vehicle's own display, where they stand the other way round. */}
      <AppIcon name={plus ? 'tesla_low' : 'tesla_high'} size={size(56)} color={lit ? theme.textDefault : theme.text6} />
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  readings: { marginTop: size(20), textAlign: 'center', fontSize: size(28), fontVariant: ['tabular-nums'], color: theme.textDefault },
  resting: { color: theme.text6 },
  stepper: { flexDirection: 'row', alignItems: 'center', gap: size(20) },
  degrees: {
    minWidth: size(130),
    textAlign: 'center',
    fontSize: size(60),
    fontWeight: '300',
    fontVariant: ['tabular-nums'],
    color: theme.textDefault,
  },
}));
