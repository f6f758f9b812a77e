import { useState } from 'react';
import { Text, View } from 'react-native';
import { askText } from '#/common/overlay/askText';
import { Slider } from '#/common/slider/Slider';
import type { LightPreset, PresetRanges } from '#/device/lightPreset';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { PresetSheet, SheetRow } from '../presets/PresetSheet';
import { TempStrip } from '../presets/TempStrip';

type Props = {
  preset: LightPreset;
  ranges: PresetRanges;
  /** The home's own presets have no light: nothing to try them on, and none to copy from. */
  deviceId?: string;
  /** The finger has left the strip. Cancelling doesn't take it back. */
  onTry?: (temp: number) => void;
  onSave: (preset: LightPreset, others: string[]) => void;
  onClose: () => void;
};

/** Changes one preset of white light. It stores nothing itself. */
export function EditSheet({ preset, ranges, deviceId, onTry, onSave, onClose }: Props) {
  const styles = useStyles();
  const t = useText();
  const [draft, setDraft] = useState(preset);
  const change = (part: Partial<LightPreset>) => setDraft((old) => ({ ...old, ...part }));

  async function rename() {
    const question = { title: t('light_preset_name'), value: draft.btnName, placeholder: t('enter_preset_name'), required: true };
    const btnName = await askText(question);
    if (btnName) change({ btnName });
  }

  return (
    <PresetSheet name={t('light_preset_edit')} deviceId={deviceId} onSave={(others) => onSave(draft, others)} onClose={onClose}>
      <View aria-hidden style={styles.label}>
        <Text style={styles.name}>{t('color_temp')}</Text>
        <Text style={styles.kelvin}>{`${draft.temp}K`}</Text>
      </View>
      <TempStrip
        value={draft.temp}
        span={ranges.temp}
        onPreview={(temp) => change({ temp })}
        onSend={(temp) => {
          change({ temp });
          onTry?.(temp);
        }}
      />
      <SheetRow
        title={t('brightness')}
        value={`${draft.bright}%`}
        valueStyle={styles.percent}
        toggle={{ value: draft.hasBright, onChange: (hasBright) => change({ hasBright }) }}
      >
        <View style={[styles.slider, !draft.hasBright && styles.resting]}>
          <Slider
            name={t('brightness')}
            value={draft.bright}
            range={{ ...ranges.bright, step: 1 }}
            unit="%"
            disabled={!draft.hasBright}
            onPreview={(bright) => change({ bright })}
            onSend={(bright) => change({ bright })}
          />
        </View>
      </SheetRow>
      <SheetRow title={t('light_preset_name')} value={draft.btnName} onPress={rename} />
    </PresetSheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  label: { paddingHorizontal: size(4), flexDirection: 'row', justifyContent: 'space-between' },
  name: { fontSize: size(28), color: theme.listTextMain },
  kelvin: { fontSize: size(28), fontWeight: '500', fontVariant: ['tabular-nums'], color: theme.listTextMain },
  percent: { marginRight: size(12), fontVariant: ['tabular-nums'] },
  slider: { marginTop: -size(12), marginRight: size(30), marginBottom: size(10) },
  resting: { opacity: 0.4 },
}));
