import { useState } from 'react';
import { View } from 'react-native';
import { allSent } from '#/core/channel/send';
import { useBusValue } from '#/core/events/useBusValue';
import { tempToRgb } from '#/core/format/color';
import { applyWrites } from '#/core/home/control';
import { getDeviceFunValMap } from '#/core/home/values';
import { useOnEvents } from '#/core/loading/useLoad';
import { isSwitchedOn } from '#/device/light';
import { roomLightWrites, takesColor, takesLevel, takesTemperature, type RoomLighting } from '#/device/roomLights';
import { useText } from '#/locales/text';
import { GlyphButton } from '#/screen/Device/tile/TileButtons';
import { useUntil } from '#/screen/Device/tile/useUntil';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { ArrowButton, SwitchButton } from './buttons';
import { colors } from './colors';
import { ChooseColorsButton, RoomColors } from './RoomColors';
import { Swatch } from './Swatch';

const levels = [
  ['light_bright_low', 25],
  ['light_bright_mid', 75],
  ['light_bright_high', 100],
] as const;
const kelvins = [2700, 3800, 5400, 6500];

type Props = { structId: string; lights: DeviceRecord[] };

/** Sets all lights of a room at once. */
export function LightQuickControl({ structId, lights }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme } = useTheme(colors);
  const lit = useBusValue(['device_fun_vals_refresh'], () =>
    lights
      .filter((light) => isSwitchedOn(light, getDeviceFunValMap(light.uuid)))
      .map(({ uuid }) => uuid)
      .join(),
  );
  // Brightness or a colour switches lights on, which they report a moment later, if at all.
  const [believed, believe] = useUntil<boolean | undefined>(lit);
  const on = believed ?? lit !== '';
  useOnEvents(['control_refused'], () => believe(undefined));
  const [turned, setTurned] = useState(0);
  const pages = ['level', ...(lights.some(takesTemperature) ? ['temperature'] : []), ...(lights.some(takesColor) ? ['color'] : [])];
  const index = Math.min(turned, pages.length - 1);
  const page = pages[index];

  async function send(wish: RoomLighting) {
    believe('on' in wish ? wish.on : true);
    const outcomes = lights.map((light) => applyWrites(light.uuid, roomLightWrites(light, getDeviceFunValMap(light.uuid), wish)).sent);
    if (!(await allSent(outcomes))) believe(undefined);
  }

  const arrow = (to: number) => {
    const disabled = !pages[to];
    return { glyphSize: 40, disabled, color: disabled ? theme.nextColor : theme.textDefault, onPress: () => setTurned(to) };
  };

  return (
    <View style={styles.row}>
      <ArrowButton back {...arrow(index - 1)} />
      <View style={styles.page}>
        {page === 'level' ? (
          <>
            <SwitchButton on={on} onPress={() => send({ on: !on })} />
            {lights.some(takesLevel)
              ? levels.map(([glyph, bright]) => (
                  <GlyphButton key={glyph} label={`${t('brightness')} ${bright}%`} glyph={glyph} onPress={() => send({ bright })} />
                ))
              : null}
          </>
        ) : null}
        {page === 'temperature'
          ? kelvins.map((kelvin) => <Swatch key={kelvin} name={`${kelvin}K`} color={tempToRgb(kelvin)} onPress={() => send({ kelvin })} />)
          : null}
        {page === 'color' ? <RoomColors structId={structId} onPress={(color) => send({ color })} /> : null}
      </View>
      <ArrowButton {...arrow(index + 1)} />
      {page === 'color' ? <ChooseColorsButton structId={structId} /> : null}
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  row: { height: size(200), flexDirection: 'row', alignItems: 'center' },
  page: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
}));
