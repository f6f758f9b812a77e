import { choose } from '#/common/overlay/choose';
import { pickPositions } from '#/common/overlay/pickPositions';
import { checkParseInt } from '#/core/format/check';
import { getDeviceFunMaxVal, getDeviceFunMinVal, getDeviceFunValidValsArray } from '#/device/funs';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { CommonItem } from '../../kit/CommonItem';
import { CommonSwitchIconBtn } from '../../kit/CommonSwitchIconBtn';
import { useOpened } from '../../kit/ModeControl';
import { PageText } from '../../kit/PageText';
import { PanelCard } from '../../kit/PanelCard';
import { Fold, Gap, PanelColumn } from '../../kit/PanelColumn';
import { CommonSliderModal } from '../../kit/SliderModal';
import { StagePicture } from '../../kit/StagePicture';
import { usePanelDevice } from '../../kit/usePanelDevice';

/** Plays numbered light effects in several modes. */
export default function SyLightControl() {
  const styles = useStyles();
  const t = useText();
  const { device, values, has, nameOf, write } = usePanelDevice();
  const [bright, openBright] = useOpened();
  const modes = getDeviceFunValidValsArray(device, 'work_mode');
  const effect = checkParseInt(values.effect);
  const shown = `${t('effect')} ${effect}`;

  async function chooseEffect() {
    const first = getDeviceFunMinVal(device, 'effect', 0);
    const last = getDeviceFunMaxVal(device, 'effect', 99);
    const effects = Array.from({ length: Math.max(last - first, 0) + 1 }, (_, place) => first + place);
    const start = [modes.findIndex(({ value }) => value === values.work_mode), effects.indexOf(effect)];
    const picked = await pickPositions(t('combined_select_effect'), start, [modes.map(({ name }) => name), effects]);
    const mode = modes[picked?.[0] ?? -1]?.value;
    if (mode === undefined) return;
    const value = JSON.stringify({ mode, effect: effects[picked?.[1] ?? 0] });
    write([{ funNo: has('work_mode_json') ? 'work_mode_json' : 'scene', value }]);
  }

  async function chooseCycle() {
    const options = getDeviceFunValidValsArray(device, 'cycle_mode').map(({ name, value }) => ({ label: name, value }));
    const value = await choose(t('circulate_mode'), options, { current: values.cycle_mode ?? '' });
    if (value !== undefined) write([{ funNo: 'cycle_mode', value }]);
  }

  const key = { iconSize: 60, style: styles.key };
  const modeFun = has('work_mode_change') ? 'work_mode_change' : 'work_mode';
  return (
    <PanelColumn>
      <Gap weight={1} />
      <PageText units={40}>{nameOf('work_mode')}</PageText>
      <PageText>{shown}</PageText>
      <StagePicture name="panel/media/light_control" width={320} />
      <Fold />
      <Gap weight={1} />
      <PanelCard style={styles.keys}>
        <CommonSwitchIconBtn
          {...key}
          funNo={modeFun}
          text={t('mode_switch')}
          trueIconName="light_switch"
          // The controller chooses the mode, and reports it.
          onPress={() => write([{ funNo: modeFun, value: true, sendOnly: true }])}
        />
        <CommonSwitchIconBtn
          {...key}
          funNo="effectdown"
          text={t('effect_minus')}
          trueIconName="light_down"
          onPress={() => write([{ funNo: 'effectdown', value: true }])}
        />
        <CommonSwitchIconBtn
          {...key}
          funNo="effectup"
          text={t('effect_plus')}
          trueIconName="light_up"
          onPress={() => write([{ funNo: 'effectup', value: true }])}
        />
      </PanelCard>
      {modes.length > 0 ? (
        <CommonItem title={t('mode_effect')} content={`${nameOf('work_mode')} ${effect}`.trim()} onPress={() => void chooseEffect()} />
      ) : null}
      <CommonItem title={t('combined_bright_setting')} content={`${checkParseInt(values.bright)}%`} onPress={openBright} />
      <CommonItem title={t('circulate_mode')} content={nameOf('cycle_mode')} onPress={() => void chooseCycle()} />
      <Gap weight={2} />
      <CommonSliderModal
        {...bright}
        funNo="bright"
        text={t('brightness')}
        unit="%"
        leftIcon="light_bright_down"
        rightIcon="light_bright_up"
      />
    </PanelColumn>
  );
}

const useStyles = makeStyles((_, size) => ({
  keys: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: size(30) },
  key: { width: size(200) },
}));
