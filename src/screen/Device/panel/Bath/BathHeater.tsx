import { useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { choose } from '#/common/overlay/choose';
import { pickPositions } from '#/common/overlay/pickPositions';
import { toast } from '#/common/overlay/toast';
import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import { joinWords } from '#/core/format/words';
import { getCurFunValName, getDeviceFunMaxVal, getDeviceFunMinVal } from '#/device/funs';
import { useText, type TextKey } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { Fold, Gap, PanelColumn } from '../kit/PanelColumn';
import { usePanelDevice } from '../kit/usePanelDevice';
import { Arch, RoundButton, DiscRow } from './pieces';

/** By value, from 1. */
const heatModes: TextKey[] = ['hot_air', 'cool_air', 'ventilation', 'close'];
const HOURS = [0, 1, 2];
const MINUTES = [0, 10, 20, 30, 40, 50];

export default function BathHeater() {
  const styles = useStyles();
  const t = useText();
  const { device, values, has, reading, write } = usePanelDevice();
  const minutes = checkParseInt(values.airPurgeTime);
  // Purification runs once a time is set. A tap on its button only asks for one.
  const [asks, setAsks] = useState(false);
  if (asks && minutes > 0) setAsks(false);
  const purifies = asks || minutes > 0;
  const lit = checkTrueOrFalse(values.light);
  const heatMode = getCurFunValName(device, 'heatTime', checkParseInt(values.heatTime));
  const disabled = !device.online;

  async function chooseHeat() {
    const options = heatModes.map((label, index) => ({ label: t(label), value: index + 1 }));
    const value = await choose(t('heat1'), options, { current: checkParseInt(values.heatTime) });
    if (value !== undefined) write([{ funNo: 'heatTime', value, hold: true }]);
  }

  function togglePurification() {
    setAsks(!purifies);
    if (purifies) write([{ funNo: 'airPurgeTime', value: 0, hold: true }]);
  }

  async function chooseTime() {
    const wheels = [HOURS.map((hour) => joinWords(hour, t('hour'))), MINUTES.map((minute) => joinWords(minute, t('min')))];
    const rows = await pickPositions(t('timer'), [Math.floor(minutes / 60), Math.floor((minutes % 60) / 10)], wheels);
    if (!rows) return;
    const value = 60 * HOURS[rows[0]!]! + MINUTES[rows[1]!]!;
    const least = getDeviceFunMinVal(device, 'airPurgeTime', 0);
    const most = getDeviceFunMaxVal(device, 'airPurgeTime', 360);
    if (value < least || value > most) toast(t('time_range_tip'), 'center');
    else write([{ funNo: 'airPurgeTime', value, hold: true }]);
  }

  const time = `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;
  return (
    <PanelColumn>
      <Gap weight={1} />
      <Text style={styles.line}>{`${t('combined_current_indoor')} ${values.temp_current ?? ''}℃/${values.humidity_current ?? ''}%`}</Text>
      {has('powerconsume') ? <Text style={styles.line}>{reading('powerconsume', t('power_consumption'), 'kwh')}</Text> : null}
      <Gap weight={1} />
      <View style={styles.time}>
        {purifies ? (
          <Press aria-label={`${t('remain_time')} ${time}`} style={styles.press} onPress={() => void chooseTime()}>
            <Text style={styles.line}>{t('remain_time')}</Text>
            <Text allowFontScaling={false} style={styles.digits}>
              {time}
            </Text>
          </Press>
        ) : null}
      </View>
      <Gap weight={1} />
      <Fold />
      <Arch>
        <DiscRow>
          {has('heatTime') ? (
            <RoundButton
              role="button"
              name={`${t('heat1')}: ${heatMode}`}
              icon="kl_heatTime"
              label={heatMode}
              disabled={disabled}
              onPress={() => void chooseHeat()}
            />
          ) : null}
          {has('airPurgeTime') ? (
            <RoundButton
              role="switch"
              icon="kl_airPurgeTime"
              label={t('air_purification')}
              chosen={purifies}
              disabled={disabled}
              onPress={togglePurification}
            />
          ) : null}
          {has('light') ? (
            <RoundButton
              role="switch"
              icon="kl_light"
              label={t('light')}
              chosen={lit}
              disabled={disabled}
              onPress={() => write([{ funNo: 'light', value: !lit, hold: true }])}
            />
          ) : null}
        </DiscRow>
      </Arch>
    </PanelColumn>
  );
}

const useStyles = makeStyles((theme, size) => ({
  line: { marginTop: size(12), textAlign: 'center', fontSize: size(28), fontVariant: ['tabular-nums'], color: theme.text9 },
  time: { height: size(228), justifyContent: 'center' },
  press: { paddingHorizontal: size(40) },
  digits: { textAlign: 'center', fontSize: size(120), fontWeight: '200', fontVariant: ['tabular-nums'], color: theme.textDefault },
}));
