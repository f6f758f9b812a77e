import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { toast } from '#/common/overlay/toast';
import { checkParseInt } from '#/core/format/check';
import { joinWords } from '#/core/format/words';
import { dishwasherState } from '#/device/appliance/dishwasher';
import { consumablesList } from '#/device/appliance/dishwasherTables';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { FunKey } from '#/service/funKey';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { useSceneCentre } from '../../page/scenes/useSceneCentre';
import { ChoiceTile, TileGrid } from '../kit/ChoiceTile';
import { useOpened } from '../kit/ModeControl';
import { Dimmed, Fold, PanelColumn, UnderPicture } from '../kit/PanelColumn';
import { ReadingsCard } from '../kit/ReadingsCard';
import { RunBar } from '../kit/RunBar';
import { StagePicture } from '../kit/StagePicture';
import { colors } from './colors';
import { DishwasherExtras } from './shared/DishwasherExtras';
import { cleaningTab, ProgrammeTabs, storageTab, washingTab } from './shared/ProgrammeTabs';
import { useDishwasher } from './shared/useDishwasher';
import { StatusLine } from './StatusLine';

type Dishwasher = ReturnType<typeof useDishwasher>;

export default function KavraDishWasher() {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const deviceId = usePageDevice().uuid;
  const dishwasher = useDishwasher(deviceId);
  const { values, mode, extras, nameOf } = dishwasher;
  const { off, failed, idle, reserved, working, paused, drying, enough } = dishwasherState(values);
  const [extraSheet, openExtras] = useOpened();

  function start() {
    const refusal = dishwasher.start();
    if (refusal) toast(t(refusal), 'center');
  }

  function status() {
    if (failed) return [nameOf('error_code')];
    if (working) return [paused ? t('暂停中') : nameOf('work_status'), nameOf('mode')];
    return [drying ? t('烘干中') : nameOf('work_status')];
  }

  return (
    <PanelColumn footer={<Bar dishwasher={dishwasher} onStart={start} />}>
      <View style={styles.upper}>
        <Dimmed when={off || failed} style={styles.machine}>
          <StagePicture name="panel/dishwasher/dishwasher" width={488} />
          <Centre dishwasher={dishwasher} />
        </Dimmed>
        <StatusLine texts={status()} resting={off} />
      </View>
      <Fold />
      <UnderPicture>
        <TileGrid>
          <Scenes />
          <ChoiceTile
            icon="common_time"
            title={t('预约洗碗')}
            text={reserved ? [t('机器预约'), nameOf('mode')].join(' ').trim() : t('暂无预约')}
            disabled={!idle}
            onPress={() => goTo('KavraDiashwasherReservationEdit', { deviceId })}
          />
        </TileGrid>
      </UnderPicture>
      <View style={styles.lower}>
        <View style={styles.programmes}>
          <ProgrammeTabs
            tabs={[{ ...washingTab, programmes: dishwasher.recent, cloud: undefined }, storageTab, cleaningTab]}
            chosen={mode}
            extras={extras}
            disabled={!idle}
            onChoose={(chosen) => dishwasher.choose(chosen)}
            onExtras={openExtras}
            end={
              idle ? (
                <Press hitSlop={size(10)} style={styles.more} onPress={() => goTo('KavraDiashwasherSelectMode', { deviceId })}>
                  <Text style={styles.moreText}>{t('more')}</Text>
                  <AppIcon name="common_next" size={size(28)} color={theme.listTextRightIcon} />
                </Press>
              ) : null
            }
          />
        </View>
        <Text role="heading" style={styles.heading}>
          {t('耗材')}
        </Text>
        <ReadingsCard
          readings={consumablesList.map(({ title, funNo }) => ({
            text: t(enough(funNo) ? '充足' : '缺少'),
            caption: t(title),
            color: enough(funNo) ? undefined : theme.btnD,
          }))}
        />
      </View>
      <DishwasherExtras {...extraSheet} dishwasher={dishwasher} onStart={start} />
    </PanelColumn>
  );
}

/** The one thing to know now, over the machine's door. */
function Centre({ dishwasher: { values } }: { dishwasher: Dishwasher }) {
  const styles = useStyles();
  const t = useText();
  const { off, failed, reserved, working, drying } = dishwasherState(values);
  const minutes = checkParseInt(values.remain_time);
  const { online } = usePageDevice();

  function words(): [caption: string, text: string, below?: string] {
    if (online === false) return ['', t('offline')];
    if (failed) return ['', t('故障中')];
    if (reserved) return [t('remain_time'), joinWords(values.order_left_hour || 0, t('hour'), values.order_left_min || 0, t('min'))];
    if (drying) return [t('remain_time'), joinWords(values.air_left_hour ?? 0, t('hour'))];
    if (!working) return ['', t(off ? '已关机' : '待机中')];
    const left = values.remain_time ? joinWords(Math.floor(minutes / 60), t('hour'), minutes % 60, t('min')) : '';
    return [t('about'), left, `${t('洗涤温度')} ${values.temp_current ?? ''}℃`];
  }
  const [caption, text, below] = words();
  return (
    <View style={styles.centre}>
      {caption ? <Text style={styles.pale}>{caption}</Text> : null}
      <Text adjustsFontSizeToFit numberOfLines={2} style={styles.large}>
        {text}
      </Text>
      {below ? <Text style={styles.pale}>{below}</Text> : null}
    </View>
  );
}

function Scenes() {
  const { title, text, open, sheet } = useSceneCentre();
  return (
    <>
      <ChoiceTile icon="scene" title={title} text={text} onPress={open} />
      {sheet}
    </>
  );
}

function Bar({ dishwasher: { values, write }, onStart }: { dishwasher: Dishwasher; onStart: () => void }) {
  const t = useText();
  const { off, failed, reserved, working, paused, stoppable } = dishwasherState(values);
  const send = (funNo: FunKey, value: string | number) => write([{ funNo, value, hold: true }]);
  /** The machine answers these with another state, which must not be held back. */
  const order = (value: 'power_on' | 'cancel_order') => write([{ funNo: 'work_status', value }]);
  if (working)
    return (
      <RunBar
        buttons={[
          {
            icon: paused ? 'kavra_running' : 'kavra_pause',
            label: t(paused ? 'start' : 'pause'),
            lit: true,
            onPress: () => send('operator', paused ? 'start' : 'pause'),
          },
          { icon: 'kavra_fsr_stop', label: t('cancel'), onPress: () => send('work_status', 'cancel') },
        ]}
      />
    );
  return (
    <RunBar
      buttons={[
        !reserved && {
          icon: 'kavra_switch',
          label: t(off ? 'power_on' : 'power_off'),
          lit: off,
          onPress: () => (off ? order('power_on') : send('work_status', 'power_off')),
        },
        stoppable || reserved
          ? {
              icon: 'kavra_fsr_stop',
              label: t('stop'),
              onPress: () => (reserved ? order('cancel_order') : send('air_switch', 0)),
            }
          : { icon: 'kavra_running', label: t('start'), lit: !off, dimmed: off || failed, onPress: onStart },
      ]}
    />
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  upper: { alignSelf: 'stretch', gap: size(30), paddingBottom: size(30) },
  lower: { alignSelf: 'stretch', gap: size(30), paddingTop: size(30), paddingBottom: size(40) },
  machine: { alignItems: 'center', justifyContent: 'center' },
  centre: { position: 'absolute', width: size(300), alignItems: 'center', gap: size(10) },
  large: { textAlign: 'center', fontSize: size(50), fontWeight: '300', fontVariant: ['tabular-nums'], color: theme.white },
  pale: { textAlign: 'center', fontSize: size(24), color: theme.picturePale },
  programmes: { alignSelf: 'stretch', minHeight: size(550) },
  more: { height: size(88), flexDirection: 'row', alignItems: 'center' },
  moreText: { fontSize: size(26), color: theme.listTextSub },
  heading: { width: size(694), maxWidth: '100%', alignSelf: 'center', fontSize: size(28), fontWeight: '500', color: theme.titleTextColor },
}));
