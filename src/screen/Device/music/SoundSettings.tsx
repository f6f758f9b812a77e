import { ScrollView, Text } from 'react-native';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { PageBody } from '#/common/page/PageBody';
import { Slider } from '#/common/slider/Slider';
import { useFun } from '#/core/home/useFun';
import { getDeviceFunMaxVal } from '#/device/funs';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { useFunPicker } from './useFunPicker';
import { useRouteHost } from './useRouteHost';

/** `max` holds where the device gives none. */
const levels = [
  { funNo: 'vol', title: 'vol', max: 255 },
  { funNo: 'low_vol', title: 'low_voice', max: 15 },
  { funNo: 'high_vol', title: 'high_voice', max: 15 },
  { funNo: 'channel_balance', title: 'channel_balance', max: 66 },
] as const;

/** The sound settings of a music host. */
export default function SoundSettings({ params: { deviceId } }: { params: ParamsOf<'VoiceSetting'> }) {
  const t = useText();
  const styles = useStyles();
  const device = useRouteHost(deviceId);
  const effect = useFunPicker(device, 'soundeffects', t('sound_effects'));
  return (
    <PageBody>
      <ScrollView contentContainerStyle={styles.page}>
        {levels.map((level) => (
          <Level key={level.funNo} device={device} {...level} />
        ))}
        {effect.present ? (
          <Card>
            <ListSettingItem title={t('sound_effects')} value={effect.name} onPress={effect.pick} />
          </Card>
        ) : null}
      </ScrollView>
    </PageBody>
  );
}

function Level({ device, funNo, title, max }: { device: DeviceRecord } & (typeof levels)[number]) {
  const t = useText();
  const styles = useStyles();
  const { theme } = useTheme();
  const fun = useFun(device, funNo);
  if (!fun.present) return null;
  return (
    <>
      <Text style={styles.title}>{t(title)}</Text>
      <Card style={styles.card}>
        <Slider
          name={t(title)}
          value={Math.trunc(fun.number)}
          range={{ min: fun.minimum, max: getDeviceFunMaxVal(device, funNo, max), step: fun.step }}
          fillColor={theme.sliderTrackBgColor}
          restColor={theme.sliderBgColorNew}
          onSend={(level) => fun.send(Math.trunc(level), { hold: true })}
        />
      </Card>
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { paddingTop: size(22), paddingBottom: size(60) },
  title: { marginHorizontal: size(58), fontSize: size(28), color: theme.title },
  card: { height: size(100), marginBottom: size(30), paddingRight: size(30), justifyContent: 'center' },
}));
