import { choose } from '#/common/overlay/choose';
import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import { furtherFuns, modeOf, sweepOptions, titledFuns, windSpeedOf } from '#/device/climateAirCon';
import { getConfigDec, modeConfig, windSpeedConfig } from '#/device/climateModes';
import { asOptions, namedOptions, offeredChoices } from '#/device/climateOptions';
import { addSpaceWithEnglish } from '#/locales/language';
import { useText, type TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { useTheme } from '#/theme/theme';
import { backgroundOf, GifConfig } from '../../../page/GifConfig';
import { CommonSwitchItem } from '../../kit/CommonSwitchItem';
import { FunRows } from '../../kit/FunRows';
import { ChoiceButton, ButtonRow, ModeControl } from '../../kit/ModeControl';
import { PageText } from '../../kit/PageText';
import { Fold, Gap, PanelColumn, ReadingsLine } from '../../kit/PanelColumn';
import { usePageBackground } from '../../kit/usePageBackground';
import { AiModeBar, AiModeIcon } from '../ai/AiModeBar';
import type { Ai } from '../ai/useAiMode';
import { Thermostat } from '../Thermostat';
import { usePanelDevice } from '../../kit/usePanelDevice';

/** An air conditioner that is controlled by hand. */
export function AirCon({ ai }: { ai: Ai }) {
  const { theme, scheme } = useTheme();
  const t = useText();
  const { device, values, on, has, nameOf, reading, write } = usePanelDevice();
  const modes = offeredChoices(device, 'mode', modeConfig);
  const speeds = offeredChoices(device, 'windspeed', windSpeedConfig);
  const tone = modeOf(values.mode);
  const mode = modes.find((offered) => offered === tone);
  const speed = speeds.find((offered) => offered === windSpeedOf(values.windspeed));
  const muted = checkTrueOrFalse(values.mute_mode);
  const further = furtherFuns(device);
  usePageBackground(backgroundOf(tone.name) ?? GifConfig.auto, on);

  const valued = (text: TextKey, value: string) => t(text, { value1: addSpaceWithEnglish(value, true) });
  const status = [
    has('mode') && t('mode_named', { value1: getConfigDec(checkParseInt(values.mode), modes, t) }),
    has('windspeed') && t('wind_speed_named', { value1: getConfigDec(checkParseInt(values.windspeed), speeds, t) }),
  ];
  const key = (funNo: FunKey) => ({ funNo, disabled: !on, tint: scheme === 'dark' ? tone.popupBg : tone.popupBgWhite });

  function titleOf(funNo: FunKey) {
    const text = titledFuns.find((each) => each === funNo);
    return text && t(text);
  }

  async function chooseValue(funNo: FunKey, title: string) {
    const value = await choose(title, namedOptions(device, funNo), { current: values[funNo] ?? '' });
    if (value !== undefined) write([{ funNo, value, hold: true }]);
  }

  return (
    <PanelColumn footer={ai.showMode ? <AiModeBar ai={ai} /> : null}>
      {ai.showMode ? <AiModeIcon ai={ai} /> : null}
      <Gap weight={70} />
      <ReadingsLine texts={[reading('curtemp', t('temp'), '℃'), reading('hum', t('humidity'), '%')]} />
      <Gap weight={20} />
      <Thermostat color={mode?.buttonFillColor ?? theme.white} disabled={!on}>
        <PageText units={26}>{status.filter(Boolean).join(' ｜ ')}</PageText>
      </Thermostat>
      <Fold />
      <Gap weight={192} />
      <ButtonRow>
        {has('mode') ? (
          <ChoiceButton
            {...key('mode')}
            name={t('mode')}
            icon={mode?.icon ?? 'aircon_mode_cold'}
            label={t(mode?.text ?? 'unknown')}
            options={asOptions(modes, t)}
          />
        ) : null}
        {has('windspeed') ? (
          <ChoiceButton
            {...key('windspeed')}
            name={t('wind_speed')}
            icon={speed?.icon ?? 'aircon_fan_low'}
            label={t(speed?.text ?? 'unknown')}
            options={asOptions(speeds, t)}
          />
        ) : null}
        {has('sweep') ? (
          <ChoiceButton
            {...key('sweep')}
            name={t('guide_wind')}
            icon="aircon_mode_horwind"
            label={nameOf('sweep') || t('unknown')}
            options={sweepOptions(device)}
          />
        ) : null}
        {has('aux_heat') && tone === modeConfig.hot ? (
          <ChoiceButton
            {...key('aux_heat')}
            icon="aircon_mode_electricheating"
            label={valued('combined_aux_value1', nameOf('aux_heat') || t('unknown'))}
            options={namedOptions(device, 'aux_heat')}
          />
        ) : null}
        {has('mute_mode') ? (
          <ModeControl
            icon="freshair_mode_mute"
            label={valued('combined_mute_value1', t(muted ? 'on' : 'off'))}
            checked={muted}
            lit={muted}
            disabled={!on}
            onPress={() => write([{ funNo: 'mute_mode', value: !muted, hold: true }])}
          />
        ) : null}
      </ButtonRow>
      <Gap weight={150} />
      <CommonSwitchItem showBtn={has('switch')}>
        {further.length > 0 ? <FunRows funs={further} titleOf={titleOf} disabled={!on} onChoose={chooseValue} /> : null}
      </CommonSwitchItem>
      <Gap weight={ai.showMode ? 76 : 196} />
    </PanelColumn>
  );
}
