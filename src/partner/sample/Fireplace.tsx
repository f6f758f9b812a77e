// A partner's panel, as a partner would write it: with the SDK's entry and nothing else of the app.
import { useEffect, useLayoutEffect, useState, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  checkParseInt,
  CustomRect,
  ErrorBoundary,
  formatBoolVal,
  getDeviceFunMaxVal,
  getFunNoName,
  getFunValMapListener,
  getFunValName,
  getPickerData,
  getSwitchVal,
  Http,
  IconButton,
  LinearGradientButton,
  ListView,
  NativeModule,
  RadialGradientView,
  scaleSize,
  scaleText,
  sendSocketByFunType,
  useAppTheme,
  useDevice,
  useDeviceFunValMap,
  useText,
  type LaunchData,
} from '#/partner/sdk';

const flame = ['#FFC15A', '#F2622B'] as const;

export function Fireplace({ deviceId, headers }: LaunchData) {
  // A layout effect, so that the requests in the children's effects already carry the login.
  useLayoutEffect(() => {
    Http.setHeader(JSON.parse(headers));
    Http.init();
  }, [headers]);
  return (
    <ErrorBoundary>
      <Controls deviceId={deviceId} />
    </ErrorBoundary>
  );
}

function Controls({ deviceId }: { deviceId: string }) {
  const theme = useAppTheme();
  const t = useText();
  const device = useDevice();
  const values = useDeviceFunValMap(deviceId);
  const isOn = formatBoolVal(device, values.switch);
  const glow = theme.isDark ? '#8A3F12' : '#FFCE9A';
  const send = (funNo: string, value?: string | number) => sendSocketByFunType(funNo, value, values, device);

  const levels = Array.from({ length: getDeviceFunMaxVal('flame', device) }, (_, index) => index + 1);
  const key = (funNo: string, value: string | number, text: string, width: number, isLit: boolean) => (
    <LinearGradientButton
      key={value}
      width={scaleSize(width)}
      height={scaleSize(44)}
      borderRadius={scaleSize(12)}
      startColor={isLit ? flame[0] : theme.listLine}
      endColor={isLit ? flame[1] : theme.listLine}
      text={text}
      fontColor={isLit ? '#2B1405' : theme.textDefault}
      fontSize={scaleText(15)}
      onPress={() => getSwitchVal(device, values, funNo) && send(funNo, value)}
    />
  );
  const card = (funNo: string, keys: ReactNode) => (
    <CustomRect
      width={scaleSize(347)}
      height={scaleSize(104)}
      borderRadius={scaleSize(15)}
      backgroundColor={theme.listCard}
      style={styles.card}
    >
      <Text style={[styles.caption, { color: theme.textDefault }]}>{getFunNoName(funNo, device)}</Text>
      <View style={[styles.keys, !isOn && styles.resting]}>{keys}</View>
    </CustomRect>
  );

  return (
    <View role="dialog" aria-label={device.name} style={[styles.page, { backgroundColor: theme.background }]}>
      <View style={styles.header}>
        <IconButton
          icon="common_back"
          size={20}
          color={theme.titleTextColor}
          label={t('back')}
          style={styles.back}
          onPress={() => NativeModule.exitDetail?.()}
        />
        <Text role="heading" numberOfLines={1} style={[styles.title, { color: theme.titleTextColor }]}>
          {device.name}
        </Text>
      </View>
      <RadialGradientView
        width={scaleSize(260)}
        height={scaleSize(260)}
        startColor={isOn ? glow : theme.background}
        endColor={theme.background}
        style={styles.hearth}
      >
        <IconButton
          icon="list_block_heater_fire"
          size={110}
          color={isOn ? flame[theme.isDark ? 0 : 1] : theme.text8}
          label={getFunNoName('switch', device)}
          onPress={() => send('switch')}
        />
        <Text role="status" style={[styles.state, { color: theme.textDefault }]}>
          {t(isOn ? 'open' : 'close')}
        </Text>
      </RadialGradientView>
      {card(
        'flame',
        levels.map((level) => key('flame', level, String(level), 57, isOn && level <= checkParseInt(values.flame))),
      )}
      {card(
        'fire_effect',
        getPickerData('fire_effect', device).map(({ label, value }) =>
          key('fire_effect', value, label, 100, isOn && value === values.fire_effect),
        ),
      )}
      <Reports />
    </View>
  );
}

/** What the device has reported since the panel was opened, newest first. */
function Reports() {
  const theme = useAppTheme();
  const device = useDevice();
  const [reports, setReports] = useState<[funNo: string, value: unknown][]>([]);
  useEffect(() => getFunValMapListener((values) => setReports((before) => [...Object.entries(values), ...before].slice(0, 20))).remove, []);
  return (
    <ListView
      isOutControlData
      currentData={reports}
      renderItem={([funNo, value]) => (
        <Text style={[styles.report, { color: theme.text8 }]}>
          {getFunNoName(funNo, device, funNo)}: {getFunValName(funNo, device, String(value), String(value))}
        </Text>
      )}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center' },
  header: { alignSelf: 'stretch', height: scaleSize(44), flexDirection: 'row', alignItems: 'center', paddingRight: scaleSize(48) },
  back: { width: scaleSize(48), height: scaleSize(44), alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, textAlign: 'center', fontSize: scaleText(16), fontWeight: '500' },
  hearth: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  state: { marginTop: scaleSize(8), fontSize: scaleText(15), fontWeight: '500' },
  card: { marginBottom: scaleSize(10), padding: scaleSize(15), justifyContent: 'space-between' },
  caption: { fontSize: scaleText(14), fontWeight: '500' },
  keys: { flexDirection: 'row', justifyContent: 'space-between' },
  resting: { opacity: 0.4 },
  report: { width: scaleSize(317), paddingVertical: scaleSize(4), fontSize: scaleText(12) },
});
