import { View } from 'react-native';
import type { Write } from '#/core/home/control';
import type { Channel } from '#/device/light';
import { makeStyles } from '#/theme/theme';
import { LightPresets } from './presets/LightPresets';
import type { LampProps } from './useLamp';

/** The presets of the page that is shown. A light without colour has only those of white light. */
export function PagePresets({ lamp, rules, choose, write }: LampProps) {
  const styles = useStyles();
  const kind = rules.colorPreset ? lamp.view.page : 'white';
  function apply(tint: Channel, writes: Write[] = []) {
    write(writes);
    choose({ tint, diodes: false });
  }
  return (
    <View style={kind === 'color' && styles.dots}>
      <LightPresets
        kind={kind}
        onTemp={(preset) => apply('white', rules.tempPreset?.(lamp, preset))}
        onColor={(preset) => apply(preset.type === 'rgb' ? 'color' : 'white', rules.colorPreset?.(lamp, preset))}
      />
    </View>
  );
}

// The dots bring their own space above them, and the power button must not move between the pages.
const useStyles = makeStyles((_, size) => ({ dots: { marginTop: -size(50) } }));
