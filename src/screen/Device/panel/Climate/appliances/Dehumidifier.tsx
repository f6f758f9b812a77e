import { Text } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { checkParseFloat, checkParseInt, checkTrueOrFalse, within } from '#/core/format/check';
import { useFun } from '#/core/home/useFun';
import { decimalsOf, nextValue, rangeOf } from '#/device/climate';
import { temperatureParts } from '#/device/climateAirCon';
import { dehumiModeConfig } from '#/device/climateModes';
import { getDeviceFunConfig } from '#/device/funs';
import { useText } from '#/locales/text';
import { useTheme } from '#/theme/theme';
import { GifConfig } from '../../../page/GifConfig';
import { ButtonRow, ModeControl } from '../../kit/ModeControl';
import { PageText, usePageInk } from '../../kit/PageText';
import { Fold, Gap, PanelColumn, ReadingsLine, Stage } from '../../kit/PanelColumn';
import { PowerPill } from '../../kit/PowerPill';
import { StepDial } from '../../kit/StepDial';
import { usePageBackground } from '../../kit/usePageBackground';
import { usePanelDevice } from '../../kit/usePanelDevice';

const TARGET = 'dehumidify_set_value';

const states = [
  ['dehumidify_control', 'dehumi_temp', 'humidity_control'],
  ['defrost', 'dehumi_defrost', 'defrost'],
] as const;

export default function Dehumidifier() {
  const { size } = useTheme();
  const t = useText();
  const ink = usePageInk();
  const { device, values, on, has, reading, write } = usePanelDevice();
  const { preview, send } = useFun(device, TARGET);
  const mode = Object.values(dehumiModeConfig).find(({ val }) => String(val) === values.mode) ?? dehumiModeConfig.wind;
  usePageBackground(GifConfig[mode.name], on);

  const given = rangeOf(device, TARGET, { min: 20, max: 80, step: 1 });
  // Equal limits would leave the dial no room.
  const range = given.min === given.max ? { ...given, max: given.min + 1 } : given;
  const fine = decimalsOf(device, TARGET) > 0 && !!getDeviceFunConfig(device, TARGET)?.step;
  const target = within(fine ? checkParseFloat(values[TARGET], range.min) : checkParseInt(values[TARGET], 20), range);
  const [whole, fraction] = temperatureParts(target, decimalsOf(device, TARGET));
  const active = states.filter(([funNo]) => has(funNo) && checkTrueOrFalse(values[funNo]));

  function step(direction: 1 | -1) {
    const value = nextValue(device, TARGET, values[TARGET] || '20', direction, 'scaled', range);
    if (value !== undefined) write([{ funNo: TARGET, value, hold: true }]);
  }

  return (
    <PanelColumn>
      <Gap weight={60} />
      <ReadingsLine texts={[reading('wind_temp', t('evaporator'), '℃'), reading('hum', t('humidity'), '%')]} />
      <Gap weight={60} />
      <Stage>
        <StepDial
          name={t('humidity')}
          heading={reading('humidity_indoor', t('humidity'), '%') || ' '}
          value={Math.trunc(target)}
          range={{ ...range, step: 1 }}
          unit="%"
          text={[whole, fine ? `${fraction}%` : '%']}
          color={mode.buttonFillColor}
          disabled={!on}
          onPreview={(next) => preview(next, { hold: true })}
          onSend={(next) => send(next, { hold: true })}
          onStep={step}
        >
          <PageText>
            {active.map(([funNo, icon, text], index) => (
              <Text key={funNo}>
                {index > 0 ? '｜' : ''}
                <AppIcon name={icon} size={size(28)} color={ink} />
                {` ${t(text)}`}
              </Text>
            ))}
          </PageText>
        </StepDial>
      </Stage>
      <Fold />
      <Gap weight={100} />
      <ButtonRow>
        {Object.values(dehumiModeConfig).map(({ val, icon, text, name }) => (
          <ModeControl
            key={val}
            icon={icon}
            label={t(text)}
            checked={name === mode.name}
            lit={name === mode.name}
            disabled={!on}
            onPress={() => write([{ funNo: 'mode', value: val, hold: true }])}
          />
        ))}
      </ButtonRow>
      <Gap weight={134} />
      {has('switch') ? <PowerPill on={on} onPress={() => write([{ funNo: 'switch', value: !on, hold: true }])} /> : null}
      <Gap weight={196} />
    </PanelColumn>
  );
}
