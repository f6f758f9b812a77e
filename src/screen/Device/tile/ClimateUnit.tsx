import { Text } from 'react-native';
import { isNumber } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { getDeviceFunValMap, useDeviceFunValMap } from '#/core/home/values';
import { climateState, hasPlainSwitch, hasThermostat, shownTemperature, stepTemperature } from '#/device/climate';
import { getConfigDec, modeConfig } from '#/device/climateModes';
import { checkHasFun } from '#/device/funs';
import { kindOf } from '#/device/kinds';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { useStill } from './context';
import { TileGlyph, TileWords } from './Face';
import { Tile } from './Tile';
import { GlyphButton, PowerButton } from './TileButtons';

/** An air conditioner or a floor heating: it is switched and made warmer or cooler without being opened. */
export function ClimateUnit({ device }: { device: DeviceRecord }) {
  const t = useText();
  const styles = useStyles();
  const still = useStill();
  const values = useDeviceFunValMap(device.uuid);
  const { pageType } = device;
  const { iconName, trueColor } = kindOf(pageType).look;
  const { on, locked, active } = climateState(device, values);
  const mode = checkHasFun(device, 'switch') && !on ? t('off') : values.mode && getConfigDec(values.mode, modeConfig, t);
  const info = [mode, isNumber(values.curtemp) && `${values.curtemp}℃`].filter(Boolean).join(' · ');

  // From the store: a second tap may come before the first is drawn.
  const now = () => getDeviceFunValMap(device.uuid);
  const step = (direction: 1 | -1) => applyWrites(device.uuid, stepTemperature(device, now(), direction));
  const flip = () => applyWrites(device.uuid, [{ funNo: 'switch', value: !climateState(device, now()).on }]);

  const steps = hasThermostat(device) ? (
    <>
      <GlyphButton label={t('make_cooler')} glyph="aircon_temp_reduce" disabled={!active} style={styles.cooler} onPress={() => step(-1)} />
      <GlyphButton label={t('make_warmer')} glyph="aircon_temp_add" disabled={!active} style={styles.warmer} onPress={() => step(1)} />
    </>
  ) : null;
  const keys = (
    <>
      {hasPlainSwitch(device) ? <PowerButton shape="wide" label={device.name} on={on} disabled={locked} onPress={flip} /> : null}
      {steps}
    </>
  );
  return (
    <Tile device={device} shape="wide" halo={trueColor ? { color: trueColor, strength: Number(active) } : undefined} buttons={keys}>
      <TileGlyph device={device} shape="wide" name={iconName} color={active ? trueColor : undefined} />
      <TileWords device={device} shape="wide" info={info} awake={active} />
      {hasThermostat(device) ? (
        <Text allowFontScaling={false} style={[styles.temperature, (!active || device.online === false) && styles.resting]}>
          {shownTemperature(device, values)}℃
        </Text>
      ) : null}
      {still ? steps : null}
    </Tile>
  );
}

const useStyles = makeStyles((theme, size) => {
  const key = { position: 'absolute', bottom: size(10), width: size(120) } as const;
  return {
    cooler: { ...key, left: size(84) },
    warmer: { ...key, right: size(84) },
    temperature: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: size(30),
      textAlign: 'center',
      fontSize: size(50),
      lineHeight: size(60),
      fontVariant: ['tabular-nums'],
      color: theme.textDefault,
    },
    resting: { color: theme.text9 },
  };
});
