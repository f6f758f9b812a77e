import { Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import { filterChangeLine } from '#/device/climateAir';
import { asOptions, offeredEntries } from '#/device/climateOptions';
import { entryOf, freshAirModes, freshAirSpeeds } from '#/device/climateTables';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { ChoiceButton, ButtonRow } from '../../kit/ModeControl';
import { PageText } from '../../kit/PageText';
import { Fold, Gap, PanelColumn, Stage } from '../../kit/PanelColumn';
import { usePageBackground } from '../../kit/usePageBackground';
import { colors, useSheetTint } from '../colors';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { AirDial } from './AirDial';
import { airLevelOf } from './airLevels';
import { PowerAndMore } from './PowerAndMore';
import { TopFunNoBox, useReadouts } from './readouts';

const choices = [
  { funNo: 'mode', table: freshAirModes, icon: 'freshair_hot_change', text: 'mode' },
  { funNo: 'windspeed', table: freshAirSpeeds, icon: 'freshair_low_wind', text: 'air_volume' },
] as const;

/** A unit whose page follows the quality of the air. */
export default function NewCommonFreshAir() {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const { device, values, on, has, nameOf } = usePanelDevice();
  const readouts = useReadouts();
  const level = airLevelOf(values.inpm25);
  const tint = useSheetTint(level.tint);
  const fault = nameOf('error_status');
  usePageBackground(level.background, on, { ownAnimation: true });

  return (
    <PanelColumn>
      <View style={styles.notices}>
        {fault ? <Text style={styles.fault}>{fault}</Text> : null}
        {checkTrueOrFalse(values.filter_tip) ? (
          <View role="img" aria-label={t('filter_core')} style={styles.hint}>
            <AppIcon name="freshair_filter_tip" size={size(40)} color={theme.white} />
          </View>
        ) : null}
      </View>
      <TopFunNoBox readouts={readouts.filter(({ funNo }) => funNo !== 'inpm25')} />
      <Gap weight={30} />
      <Stage>
        <AirDial
          picture={level.picture}
          animation={level.animation}
          above={t(level.text)}
          below={`PM2.5(${checkParseInt(values.inpm25)}ug/m3)`}
        />
      </Stage>
      <Gap weight={20} />
      <View style={styles.filters}>
        <PageText units={24}>{filterChangeLine(values, t)}</PageText>
      </View>
      <Fold />
      <Gap weight={76} />
      <ButtonRow>
        {choices.map(({ funNo, table, ...usual }) => {
          const { icon, text } = entryOf(table, values[funNo]) ?? usual;
          const options = asOptions(offeredEntries(device, funNo, table), t);
          return has(funNo) ? (
            <ChoiceButton
              key={funNo}
              funNo={funNo}
              name={t(usual.text)}
              icon={icon}
              label={t(text)}
              options={options}
              tint={tint}
              disabled={!on}
            />
          ) : null;
        })}
      </ButtonRow>
      <Gap weight={192} />
      <PowerAndMore tint={tint} />
      <Gap weight={196} />
    </PanelColumn>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  notices: { alignSelf: 'stretch', minHeight: size(76), flexDirection: 'row', gap: size(20), paddingHorizontal: size(30) },
  // Red can't be read on the page's colours, so it stands on white.
  fault: {
    flexShrink: 1,
    paddingHorizontal: size(18),
    paddingVertical: size(6),
    overflow: 'hidden',
    borderRadius: size(20),
    fontSize: size(26),
    color: theme.faultInk,
    backgroundColor: theme.white,
  },
  hint: { marginLeft: 'auto' },
  filters: { minHeight: size(30), alignItems: 'center', paddingHorizontal: size(28) },
}));
