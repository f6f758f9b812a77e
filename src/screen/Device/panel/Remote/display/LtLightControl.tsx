import { useState } from 'react';
import { CommonItem } from '../../kit/CommonItem';
import { CommonMoreOperationsBox } from '../../kit/CommonMoreOperationsBox';
import { CommonMoreSettingsModal } from '../../kit/CommonMoreSettingsModal';
import { CommonSwitchIconBtn } from '../../kit/CommonSwitchIconBtn';
import { FunRows } from '../../kit/FunRows';
import { useOpened } from '../../kit/ModeControl';
import { PanelCard } from '../../kit/PanelCard';
import { Fold, Gap, PanelColumn } from '../../kit/PanelColumn';
import { CommonSliderModal } from '../../kit/SliderModal';
import { StagePicture } from '../../kit/StagePicture';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { useValueWheel } from '../../kit/useValueWheel';
import { checkParseInt } from '#/core/format/check';
import { useText, type TextKey } from '#/locales/text';
import { makeStyles } from '#/theme/theme';

const transport = [
  ['play', 'play', 'light_play'],
  ['pause', 'pause', 'light_pause'],
  ['stop', 'stop', 'light_stop'],
  ['quit', 'exit', 'light_exit'],
] as const;

const sliders = [
  ['scene', 'scene'],
  ['channel', 'channel_selection'],
  ['predefined_color', 'predefined_color_selection'],
  ['color_mode', 'color_mode_selection'],
] as const;

const operations = [
  ['bri_inc', 'brightness increase', 'light_bright_increase'],
  ['bri_dec', 'brightness_reduction', 'light_bright_reduction'],
  ['realese_channel', 'channel_release', 'light_channel_release'],
] as const;

/** Names of the other functions. The rest are called by their keys. */
const labels: Partial<Record<string, TextKey>> = {
  channel_last: 'disable_channel_selection',
  channel_ban: 'channel_memory_selection',
  zone_switch: 'partition_switching',
  dev_out_inter: 'device_output_interface_selection',
  bright_plus: 'combined_bright_add',
  bright_sub: 'combined_bright_reduce',
  speed_plus: 'combined_speed_add',
  speed_sub: 'combined_speed_reduce',
};

const ownPlace = new Set<string>([...transport, ...sliders, ...operations].map(([funNo]) => funNo));

/** Devices may report "3.0". */
const wholeOf = (value: string | undefined) => value && String(checkParseInt(value));

/** Plays light scenes on its channels. */
export default function LtLightControl() {
  const styles = useStyles();
  const t = useText();
  const { device, values, has } = usePanelDevice();
  const [more, openMore] = useOpened();
  const [sliding, setSliding] = useState<(typeof sliders)[number]>();
  const chooseValue = useValueWheel();
  const keys = transport.filter(([funNo]) => has(funNo));
  const others = (device.funList ?? []).filter(({ funNo, valType }) => !ownPlace.has(funNo) && ['2', '4'].includes(String(valType)));
  return (
    <PanelColumn>
      <Gap weight={1} />
      <StagePicture name="panel/media/light_control" width={320} />
      <Fold />
      <Gap weight={1} />
      {keys.length > 0 ? (
        <PanelCard style={styles.keys}>
          {keys.map(([funNo, text, icon]) => (
            <CommonSwitchIconBtn key={funNo} funNo={funNo} text={t(text)} trueIconName={icon} iconSize={60} style={styles.key} />
          ))}
        </PanelCard>
      ) : null}
      {sliders.map((row) =>
        has(row[0]) ? (
          <CommonItem
            key={row[0]}
            title={t(row[1])}
            content={row[0] === 'channel' ? wholeOf(values.channel) : values[row[0]]}
            onPress={() => setSliding(row)}
          />
        ) : null,
      )}
      <CommonItem title={t('more_operations')} onPress={openMore} />
      <Gap weight={2} />
      {sliding ? <CommonSliderModal visible onClose={() => setSliding(undefined)} funNo={sliding[0]} text={t(sliding[1])} /> : null}
      <CommonMoreSettingsModal {...more}>
        <CommonMoreOperationsBox
          configMap={Object.fromEntries(
            operations.map(([funNo, text, trueIcon]) => [funNo, { isShow: has(funNo), trueName: t(text), trueIcon }]),
          )}
        />
        <FunRows
          funs={others}
          titleOf={(funNo) => (labels[funNo] ? t(labels[funNo]) : funNo)}
          onChoose={(funNo, title) => void chooseValue(funNo, labels[funNo] ? title : '')}
        />
      </CommonMoreSettingsModal>
    </PanelColumn>
  );
}

const useStyles = makeStyles((_, size) => ({
  keys: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: size(30) },
  key: { width: size(150) },
}));
