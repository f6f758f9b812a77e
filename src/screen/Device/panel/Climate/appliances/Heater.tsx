import { View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { toast } from '#/common/overlay/toast';
import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import { asOptions, offeredEntries } from '#/device/climateOptions';
import { entryOf, heaterLevels, heaterModes } from '#/device/climateTables';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { GifConfig } from '../../../page/GifConfig';
import { ChoiceButton, ButtonRow, ModeControl } from '../../kit/ModeControl';
import { Fold, Gap, PanelColumn, ReadingsLine, Stage } from '../../kit/PanelColumn';
import { usePageBackground } from '../../kit/usePageBackground';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { useSheetTint } from '../colors';
import { PanelAnimation } from '../PanelAnimation';
import { PowerRow } from '../PowerRow';
import { StepperButton } from '../StepperButton';

/** `other` is what the button shows for a value that its table lacks. */
const choices = {
  mode: { table: heaterModes, usual: 'normal', name: 'mode', other: { icon: 'common_days', text: 'unknown' } },
  level: { table: heaterLevels, usual: '1', name: 'gear_position', other: { icon: 'heater_gear', text: 'gear_position' } },
} as const;

export default function Heater() {
  const t = useText();
  const tint = useSheetTint('orange');
  const { device, values, on, has, write } = usePanelDevice();
  const locked = checkTrueOrFalse(values.child_lock);
  const shared = { tint, disabled: !on || locked };
  usePageBackground(GifConfig.heater, on, { ownAnimation: true });

  function choiceKey(funNo: keyof typeof choices) {
    const { table, usual, name, other } = choices[funNo];
    const { icon, text } = entryOf(table, values[funNo] || usual) ?? other;
    const options = asOptions(offeredEntries(device, funNo, table), t);
    return has(funNo) ? (
      <ChoiceButton
        {...shared}
        funNo={funNo}
        name={t(name)}
        icon={icon}
        label={t(text)}
        options={options}
        usual={usual}
        staysOpen
        hold={false}
      />
    ) : null;
  }

  function maySwitch() {
    if (on || !locked) return true;
    toast(t('open_child_lock_first'));
    return false;
  }

  return (
    <PanelColumn>
      <Gap weight={90} />
      <ReadingsLine
        texts={[
          `${t('surrounding_temperature')} ${checkParseInt(values.temp_current)}℃`,
          `${t('temp')} ${checkParseInt(values.temp_set)}℃`,
        ]}
      />
      <Gap weight={220} />
      <Stage>
        <Body on={on} />
      </Stage>
      <Fold />
      <Gap weight={240} />
      <ButtonRow>
        {choiceKey('mode')}
        {has('temp_set') ? (
          <StepperButton
            {...shared}
            funNo="temp_set"
            icon="heater_temp"
            label={t('temp')}
            unit="℃"
            usual={{ min: 5, max: 35, step: 1 }}
            rule="unit"
          />
        ) : null}
        {choiceKey('level')}
        {has('child_lock') ? (
          <ModeControl
            icon="heater_lock_off"
            label={t(locked ? 'child_lock_open' : 'child_lock_close')}
            checked={locked}
            lit={locked}
            onPress={() => write([{ funNo: 'child_lock', value: !locked }])}
          />
        ) : null}
      </ButtonRow>
      <Gap weight={134} />
      <PowerRow hold maySwitch={maySwitch} />
      <Gap weight={196} />
    </PanelColumn>
  );
}

function Body({ on }: { on: boolean }) {
  const styles = useStyles();
  return (
    <View>
      <CommonImage name="panel/heater/heater_off" style={styles.body} />
      {on ? <PanelAnimation name="heater" loop={false} style={[styles.body, styles.over]} /> : null}
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  body: { width: size(580), height: size(188) },
  over: { position: 'absolute' },
}));
