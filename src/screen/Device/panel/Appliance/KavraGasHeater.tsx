import { useEffect, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { ToggleSwitch } from '#/common/button/ToggleSwitch';
import { NarrowText } from '#/common/display/NarrowText';
import { ProgressRing } from '#/common/display/ProgressRing';
import { confirm } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { SliderContainer } from '#/common/slider/SliderContainer';
import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import { useOnEvents } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { cloudModeWrites, gasHeaterState, MAX_WHILE_HEATING, tapCloudCard } from '#/device/appliance/gasHeater';
import { isFree } from '#/device/appliance/gasHeaterTimers';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useOnReturn } from '#/navigation/useOnReturn';
import type { FunKey } from '#/service/funKey';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsVeryLow } from '#/theme/useScreenScale';
import { ChoiceTile, TileGrid } from '../kit/ChoiceTile';
import { IconValueItem } from '../kit/IconValueItem';
import { PanelCard } from '../kit/PanelCard';
import { Fold, PanelColumn } from '../kit/PanelColumn';
import { RunBar } from '../kit/RunBar';
import { StagePicture } from '../kit/StagePicture';
import { useFunSlider } from '../kit/useFunSlider';
import { usePanelDevice } from '../kit/usePanelDevice';
import { colors } from './colors';
import { useHeaterTimers } from './shared/useHeaterTimers';
import { StatusLine } from './StatusLine';

/** The gas water heater. */
export default function KavraGasHeater() {
  const styles = useStyles();
  const t = useText();
  const { device, values, nameOf, write } = usePanelDevice();
  const deviceId = device.uuid;
  const { on, singleRun } = gasHeaterState(values);
  // It makes the heater report everything that it knows.
  useEffect(() => {
    if (deviceId) ServiceApi.getAllProp({ deviceId }, { loading: true }).catch(() => {});
  }, [deviceId]);
  useOnEvents(['pushes_missed'], () => void ServiceApi.getAllProp({ deviceId }, { silent: true }).catch(() => {}));

  function runOnce() {
    if (on) write([{ funNo: 'sing_zero_water', value: !singleRun, hold: true }]);
    else toast(t('please_power_on_first'));
  }

  const bar = (
    <RunBar
      buttons={[
        {
          icon: 'remote_switch',
          label: t(on ? 'power_off' : 'power_on'),
          lit: on,
          onPress: () => write([{ funNo: 'switch', value: !on, hold: true }]),
        },
        { icon: 'gas_heater_coldwater', label: t('single_zero_cold_water'), lit: on && singleRun, dimmed: !on, onPress: runOnce },
      ]}
    />
  );
  // On a phone in landscape the readings have to fit below the picture.
  const width = useIsVeryLow() ? 320 : 400;
  return (
    <PanelColumn footer={bar}>
      <View style={styles.upper}>
        <StagePicture name="panel/bathroom/gasheater" width={width} dimmed={!on} />
        {on ? <StatusLine texts={[nameOf('work_state')]} resting={false} /> : null}
        <Text style={styles.inlet}>{`${t('inlet_water_temp')} ${values.inlet_water_temp || 0}℃`}</Text>
      </View>
      <Fold />
      {on ? <Controls /> : null}
    </PanelColumn>
  );
}

function Controls() {
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const t = useText();
  const { device, values, write } = usePanelDevice();
  const deviceId = device.uuid;
  const timers = useHeaterTimers(deviceId);
  useOnReturn(timers.reloadSilently);
  const hasTimer = timers.data?.some((timer) => timer.enable && !isFree(timer));
  const life = Math.min(100, Math.max(0, checkParseInt(values.filter_life)));

  async function resetFilter() {
    if (await confirm({ title: t('hint'), content: t('confirm_reset_filter') })) write([{ funNo: 'reset_filter', value: 1 }]);
  }

  const toggle = (funNo: FunKey, title: string) => (
    <ToggleSwitch name={title} value={checkTrueOrFalse(values[funNo])} onValueChange={(next) => write([{ funNo, value: next }])} />
  );
  return (
    <View style={styles.controls}>
      <Temperature />
      <CloudCard />
      <Section title={t('zero_cold_water')}>
        <IconValueItem
          iconName="gas_heater_coldwater"
          iconColor={theme.text9}
          title={t('single_zero_cold_water')}
          explain={t('start_zero_cold_water_once')}
        >
          {toggle('sing_zero_water', t('single_zero_cold_water'))}
        </IconValueItem>
      </Section>
      <Section title={t('filter_core')}>
        <PanelCard style={styles.filter}>
          <ProgressRing name={t('purify_filter_core')} percent={life} color={theme.filter} />
          <View style={styles.words}>
            <NarrowText width={220} style={styles.title}>
              {t('purify_filter_core')}
            </NarrowText>
            <NarrowText width={220} style={styles.explain}>
              {t('purify_condensate_water')}
            </NarrowText>
          </View>
          <Button
            small
            kind="quiet"
            label={t('reset_filter_core')}
            style={styles.reset}
            labelStyle={styles.resetLabel}
            onPress={() => void resetFilter()}
          />
        </PanelCard>
      </Section>
      <Section title={t('special_features')}>
        <IconValueItem
          iconName="gas_heater_pressure"
          iconColor={theme.text9}
          title={t('water_pressure_boost')}
          explain={t('smart_increase_water_pressure')}
        >
          {toggle('water_boost', t('water_pressure_boost'))}
        </IconValueItem>
      </Section>
      <TileGrid>
        <ChoiceTile
          icon="common_next"
          title={t('timed_zero_cold_water')}
          text={t(hasTimer ? 'turn_on' : 'turn_off')}
          onPress={() => goTo('GasHeaterTiming', { deviceId })}
        />
        <ChoiceTile
          icon="common_next"
          title={t('more_settings')}
          text={t('unlock_more')}
          onPress={() => goTo('GasHeaterSetting', { deviceId })}
        />
      </TileGrid>
    </View>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View>
      <Text role="heading" style={useStyles().heading}>
        {title}
      </Text>
      {children}
    </View>
  );
}

function Temperature() {
  const styles = useStyles();
  const t = useText();
  const { values } = usePanelDevice();
  const { range, value, onSend } = useFunSlider('temp_set', { min: 32, max: 65, step: 0.5 });
  const { heating } = gasHeaterState(values);
  function send(next: number) {
    if (heating && next > MAX_WHILE_HEATING) toast(t('heating_cannot_exceed_50'));
    else onSend(next);
  }
  return (
    <PanelCard style={styles.temperature}>
      <SliderContainer showInPage showPopup name={t('temp')} range={range} value={value} unit="℃" onSend={send} />
    </PanelCard>
  );
}

/** The ready-made temperatures: a tap takes the last one up again, or leaves it. */
function CloudCard() {
  const t = useText();
  const { device, values, write } = usePanelDevice();
  const { heating, active, named, degrees } = gasHeaterState(values);
  const choose = () => goTo('GasHeaterCustom', { deviceId: device.uuid });

  function tap() {
    const outcome = tapCloudCard(values);
    if (outcome === 'choose') choose();
    else if ('refuse' in outcome) toast(t(outcome.refuse));
    else write(cloudModeWrites(outcome.send));
  }

  return (
    <TileGrid>
      <ChoiceTile
        wide
        marked={active}
        icon="gas_heater_custom"
        title={t('cloud_custom')}
        text={degrees}
        action={named && { label: t(named.name), onPress: () => (heating ? toast(t('heating_cannot_enter_custom')) : choose()) }}
        onPress={tap}
      />
    </TileGrid>
  );
}

const useStyles = makeStyles((theme, size) => ({
  upper: { alignSelf: 'stretch', alignItems: 'center', gap: size(20) },
  inlet: { fontSize: size(28), color: theme.listTextSub },
  controls: { alignSelf: 'stretch', gap: size(20), paddingTop: size(20), paddingBottom: size(40) },
  temperature: { paddingTop: size(10), paddingBottom: size(30), marginBottom: 0 },
  heading: {
    width: size(694),
    maxWidth: '100%',
    marginVertical: size(20),
    alignSelf: 'center',
    fontSize: size(28),
    fontWeight: '500',
    color: theme.titleTextColor,
  },
  filter: { minHeight: size(150), paddingVertical: size(24), flexDirection: 'row', alignItems: 'center', gap: size(24) },
  words: { flex: 1, gap: size(6) },
  title: { fontSize: size(30), color: theme.textDefault },
  explain: { fontSize: size(24), color: theme.listTextSub },
  reset: { minWidth: 0, maxWidth: size(260), paddingHorizontal: size(16) },
  resetLabel: { fontSize: size(26) },
}));
