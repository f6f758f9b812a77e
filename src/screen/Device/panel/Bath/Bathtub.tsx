import { useEffect, useEffectEvent } from 'react';
import { Text, View } from 'react-native';
import { choose, type Option } from '#/common/overlay/choose';
import { systemAlert } from '#/common/overlay/confirm';
import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import { useBusValue } from '#/core/events/useBusValue';
import type { Write } from '#/core/home/control';
import { useFun } from '#/core/home/useFun';
import { getCurFunVal, isReported } from '#/core/home/values';
import { getDeviceFunMaxVal, getDeviceFunMinVal } from '#/device/funs';
import { useText, type TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { makeStyles } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';
import { Fold, Gap, PanelColumn } from '../kit/PanelColumn';
import { usePanelDevice } from '../kit/usePanelDevice';
import { DialTabs, FunDial, KohlerDial } from './KohlerDial';
import { CellGrid, ConsumptionLines, RoundButton, DiscRow, FunctionCell, toggleSterilization } from './pieces';

const outlets = [
  [1, 'bath_faucet', 'kl_waterTop'],
  [2, 'waterhand', 'kl_waterhand'],
] as const;

export default function Bathtub() {
  const styles = useStyles();
  const t = useText();
  const isLow = useIsLow();
  const { device, values, write } = usePanelDevice();
  useNotice('wateralarm', 'exceeded_tip');
  useNotice('waternotify', 'water_injection_completed');
  const isOn = (funNo: FunKey) => checkTrueOrFalse(values[funNo]);
  const high = checkParseInt(values.massagepressure) !== 1;

  /** Offers what a function can do, and writes what is chosen. */
  function offer(title: TextKey, ...offers: [label: TextKey, ...writes: Write[]][]) {
    const options = offers.map(([label, ...value]): Option<Write[]> => ({ label: t(label), value }));
    const holds = ({ funNo, value }: Write) =>
      typeof value === 'boolean' ? isOn(funNo) === value : checkParseInt(values[funNo]) === Number(value);
    const current = options.find(({ value }) => value.every(holds))?.value ?? [];
    return async () => write((await choose(t(title), options, { titled: true, current })) ?? []);
  }
  const flow = (funNo: FunKey, title: TextKey) => ({
    label: t(title),
    lit: isOn(funNo),
    opens: true,
    onPress: offer(title, ['turn_on', { funNo, value: true }], ['close', { funNo, value: false }]),
  });
  const massage = (pressure: number): Write[] => [
    { funNo: 'watermassage', value: true },
    { funNo: 'massagepressure', value: pressure },
  ];

  const readings = (funNo: FunKey, unit: string) => (
    <>
      <Text style={styles.current}>{`${t('current')} ${checkParseInt(values[funNo])}${unit}`}</Text>
      <ConsumptionLines />
    </>
  );
  return (
    <PanelColumn>
      <View style={[styles.dials, isLow && styles.low]}>
        <DialTabs
          tabs={[
            { title: t('temp'), page: <TemperatureDial key="temperature">{readings('watertemp', '℃')}</TemperatureDial> },
            {
              title: t('water_level'),
              page: (
                <FunDial key="level" funNo="setwaterlevel" name={t('water_level')}>
                  {readings('waterlevel', '%')}
                </FunDial>
              ),
            },
          ]}
        />
      </View>
      <Fold />
      <Gap weight={1} />
      <DiscRow>
        {outlets.map(([value, title, icon]) => (
          <RoundButton
            key={value}
            icon={icon}
            label={t(title)}
            chosen={checkParseInt(values.wateroutlet) === value}
            disabled={!device.online}
            onPress={() => write([{ funNo: 'wateroutlet', value }])}
          />
        ))}
      </DiscRow>
      <Gap weight={1} />
      <CellGrid>
        <FunctionCell icon="kl_waterin" {...flow('waterin', 'water_injection')} />
        <FunctionCell icon="kl_waterout" {...flow('waterout', 'drainage')} />
        <FunctionCell
          icon="kl_sterilization"
          label={t('sterilization')}
          lit={isOn('sterilization')}
          onPress={() => void toggleSterilization(device.uuid, isOn('sterilization'))}
        />
        <FunctionCell
          icon="kl_massage"
          label={t('water_massage')}
          lit={isOn('watermassage')}
          mark={isOn('watermassage') ? t(high ? 'gear_high' : 'gear_low') : undefined}
          opens
          onPress={offer(
            'water_massage',
            ['gear_low', ...massage(1)],
            ['gear_high', ...massage(2)],
            ['close', { funNo: 'watermassage', value: false }],
          )}
        />
      </CellGrid>
      <Gap weight={1} />
    </PanelColumn>
  );
}

/** Says once that a flag has come on, also when it was on before the page opened. One that was on at the last start is no news. */
function useNotice(funNo: FunKey, text: TextKey) {
  const t = useText();
  const { uuid } = usePanelDevice().device;
  // That a stored value still holds is told by an event alone.
  const on = useBusValue(
    ['devices_refresh', `device_refresh_${uuid}`, `device_fun_val_refresh_${uuid}`],
    () => isReported(uuid, funNo) && checkTrueOrFalse(getCurFunVal(uuid, funNo)),
  );
  const announce = useEffectEvent(() => void systemAlert({ content: t(text), onlyOneButton: true, cancelText: t('ok1') }));
  useEffect(() => {
    if (on) announce();
  }, [on]);
}

/** Every whole degree of the tub's range. */
function TemperatureDial({ children }: { children: React.ReactNode }) {
  const t = useText();
  const { device } = usePanelDevice();
  const { value, send } = useFun(device, 'setwatertemp');
  const lowest = getDeviceFunMinVal(device, 'setwatertemp', 30);
  const highest = getDeviceFunMaxVal(device, 'setwatertemp', 49);
  const count = Math.max(0, Math.min(100, Math.floor(highest - lowest) + 1));
  const stops = Array.from({ length: count }, (_, degrees) => String(lowest + degrees)).map((each) => ({ value: each, name: each }));
  return (
    <KohlerDial name={t('temp')} stops={stops} value={String(checkParseInt(value))} onSend={(next) => send(next)}>
      {children}
    </KohlerDial>
  );
}

const useStyles = makeStyles((theme, size) => ({
  dials: { alignSelf: 'stretch', alignItems: 'center', minHeight: size(710) },
  low: { minHeight: 0 },
  current: { marginTop: size(40), textAlign: 'center', fontSize: size(28), fontVariant: ['tabular-nums'], color: theme.textDefault },
}));
