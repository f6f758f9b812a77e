/*
 * Shows a mirror's dials for brightness and colour temperature above a row of three cells:
 * presence, defogging and light. All state comes from usePanelDevice, and the cells' presses go
 * back through its write. While the light is off, DialTabs gets the picture to show in place of
 * its tabs.
 */
import { View } from 'react-native';
import { checkTrueOrFalse } from '#/core/format/check';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';
import { Fold, Gap, PanelColumn } from '../kit/PanelColumn';
import { StagePicture } from '../kit/StagePicture';
import { usePanelDevice } from '../kit/usePanelDevice';
import { colors } from './colors';
import { DialTabs, FunDial } from './KohlerDial';
import { CellGrid, FunctionCell } from './pieces';

/** A bathroom mirror. Its light is dimmed while it is on. */
export default function Mirror() {
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const t = useText();
  const isLow = useIsLow();
  const { device, values, write } = usePanelDevice();
  const isOn = (funNo: FunKey) => checkTrueOrFalse(values[funNo]);
  // Only an explicit false counts as offline; an undefined state is treated as online.
  const isOffline = device.online === false;
  // An offline mirror reports nobody, whatever its last sensor value was.
  const present = !isOffline && isOn('human_sensor');
  // Builds the two props that a switching cell needs, to be spread into it. A press writes the
  // opposite of the value read at this render.
  const toggle = (funNo: FunKey) => ({ lit: isOn(funNo), onPress: () => write([{ funNo, value: !isOn(funNo) }]) });
  // In a low window the style is false, which drops the picture's vertical margins.
  const picture = <StagePicture name="panel/bathroom/mirror" width={406} height={496} style={!isLow && styles.mirror} />;
  return (
    <PanelColumn>
      <View style={[styles.upper, isLow && styles.low]}>
        <DialTabs
          tabs={[
            { title: t('brightness'), page: <FunDial key="light" funNo="light" name={t('brightness')} /> },
            { title: t('color_temp'), page: <FunDial key="color_temperature" funNo="color_temperature" name={t('color_temp')} /> },
          ]}
          resting={isOn('light_switch') ? undefined : picture}
        />
      </View>
      <Fold />
      <Gap weight={1} />
      <CellGrid>
        <FunctionCell
          icon="kl_sensor"
          label={t(isOffline ? 'offline' : present ? 'someone' : 'unmanned')}
          lit={present}
          litColor={theme.occupied}
        />
        <FunctionCell icon="kl_defog" label={t('demist')} {...toggle('defog')} />
        <FunctionCell icon="kl_light" label={t('light')} {...toggle('light_switch')} />
      </CellGrid>
      <Gap weight={1} />
    </PanelColumn>
  );
}

/**
 * The low style is listed after upper, so its minHeight of 0 replaces the 716 that otherwise holds
 * the cells in place while dials and picture change.
 */
const useStyles = makeStyles((_, size) => ({
  upper: { alignSelf: 'stretch', alignItems: 'center', minHeight: size(716) },
  low: { minHeight: 0, paddingTop: size(20) },
  mirror: { marginVertical: size(110) },
}));
