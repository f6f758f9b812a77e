import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import { joinWords } from '#/core/format/words';
import { applyWrites } from '#/core/home/control';
import { BedControlCode, favourites, massages, minutesLeft, positions, programmes } from '#/device/bed/codes';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { makeStyles } from '#/theme/theme';
import { Fold, PanelColumn } from '../kit/PanelColumn';
import { usePanelDevice } from '../kit/usePanelDevice';
import { BedCard, CardRow } from './BedCard';
import { BottomBar } from './BottomBar';
import { Motors } from './Motors';
import { ProgrammeDial } from './ProgrammeDial';
import { useBed } from './useBed';

/** Tells the bed that somebody is looking, so that it reports its state. */
const WATCHED = 253;

export default function SimBed() {
  const styles = useStyles();
  const t = useText();
  const { device, values, nameOf } = usePanelDevice();
  const send = useBed();
  const deviceId = device.uuid;
  useEffect(() => void applyWrites(deviceId, [{ funNo: 'service_control', value: WATCHED }], { silent: true }), [deviceId]);

  const running = programmes.find(({ run }) => run === checkParseInt(values.demo_run));
  const lit = checkTrueOrFalse(values.ubb_state);
  const minutes = minutesLeft(checkParseInt(values.massage_time));
  function stateOf(funNo: FunKey) {
    if (funNo === 'massage_time') return minutes > 0 ? joinWords(minutes, t('min_desc')) : undefined;
    return nameOf(funNo) || undefined;
  }
  return (
    <PanelColumn footer={<BottomBar />}>
      <View style={styles.part}>
        {running ? <ProgrammeDial marks={running.marks} seconds={checkParseInt(values.demo_time)} /> : null}
        <CardRow>
          {programmes.map(({ title, text, icon, code }) => (
            <BedCard key={code} icon={icon} title={t(title)} text={t(text)} active={code === running?.code} onPress={() => send(code)} />
          ))}
        </CardRow>
        <Text role="heading" style={styles.heading}>
          {t('sim_bed_favorite_mode')}
        </Text>
        <CardRow>
          {favourites.map(({ title, icon, code }) => (
            <BedCard key={code} icon={icon} title={t(title)} text={t('sim_bed_tap_to_enable')} onPress={() => send(code)} />
          ))}
        </CardRow>
        <CardRow>
          {positions.map(({ title, icon, code }) => (
            <BedCard key={code} among={4} icon={icon} title={t(title)} onPress={() => send(code)} />
          ))}
        </CardRow>
      </View>
      <Fold />
      <View style={[styles.part, styles.last]}>
        <Motors />
        <Text role="heading" style={styles.heading}>
          {t('sim_bed_massage_control')}
        </Text>
        <CardRow>
          {massages.map(({ title, icon, code, shows }) => (
            <BedCard
              key={code}
              among={3}
              icon={icon}
              title={t(title)}
              text={stateOf(shows) ?? ''}
              active={checkParseInt(values[shows]) !== 0}
              onPress={() => send(code)}
            />
          ))}
        </CardRow>
        <Text role="heading" style={styles.heading}>
          {t('sim_bed_device_service')}
        </Text>
        <BedCard
          icon="bed_bottom_light"
          title={t('sim_bed_underbed_night_light')}
          text={t(lit ? 'sim_bed_opened' : 'sim_bed_tap_to_open')}
          active={lit}
          onPress={() => send(BedControlCode.ubbToggle)}
        />
      </View>
    </PanelColumn>
  );
}

const useStyles = makeStyles((theme, size) => ({
  part: { width: size(694), maxWidth: '100%', gap: size(20), paddingTop: size(20) },
  last: { paddingBottom: size(40) },
  heading: { marginTop: size(24), fontSize: size(30), fontWeight: '500', color: theme.title },
}));
