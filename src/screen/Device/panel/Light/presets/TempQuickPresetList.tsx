import { useState } from 'react';
import { Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { Press } from '#/common/button/Press';
import { applyWrites } from '#/core/home/control';
import { presetRanges, SLOTS, type LightPreset } from '#/device/lightPreset';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../../page/context';
import { EditSheet } from '../shared/EditSheet';
import { MoreSheet } from './MoreSheet';
import { PresetTile, PresetTiles } from '../shared/PresetTile';
import { savePreset, usePreset } from './slots';
import { useLightQuickOperateTempGridMode } from '../shared/settings';

type Props = { onPressItem?: (preset: LightPreset) => void };

/** The presets of white light. A tap applies one, a long press edits it. */
export function TempQuickPresetList({ onPressItem }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const device = usePageDevice();
  const deviceId = device.uuid;
  const grid = useLightQuickOperateTempGridMode(deviceId);
  const [edited, setEdited] = useState<{ slot: number; preset: LightPreset }>();
  const [more, setMore] = useState(false);
  return (
    <View role="group" aria-label={t('color_temp')} style={styles.list}>
      <View style={styles.head}>
        <Text style={styles.title}>{t('color_temp')}</Text>
        <Press hitSlop={size(28)} style={styles.more} onPress={() => setMore(true)}>
          <Text style={styles.moreText}>{t('more')}</Text>
          <AppIcon name="common_next" size={size(26)} color={theme.text9} />
        </Press>
      </View>
      <PresetTiles grid={grid}>
        {SLOTS.map((slot) => (
          <Slot key={slot} slot={slot} grid={grid} onPressItem={onPressItem} onEdit={(preset) => setEdited({ slot, preset })} />
        ))}
      </PresetTiles>
      {edited ? (
        <EditSheet
          preset={edited.preset}
          ranges={presetRanges(device)}
          deviceId={deviceId}
          onTry={(temp) => applyWrites(deviceId, [{ funNo: 'temp', value: temp, hold: true }])}
          onSave={(preset, others) => savePreset([deviceId, ...others], edited.slot, preset)}
          onClose={() => setEdited(undefined)}
        />
      ) : null}
      {more ? <MoreSheet device={device} isGridMode={grid} onClose={() => setMore(false)} /> : null}
    </View>
  );
}

function Slot({ slot, grid, onPressItem, onEdit }: Props & { slot: number; grid: boolean; onEdit: (preset: LightPreset) => void }) {
  const preset = usePreset(usePageDevice(), slot);
  return <PresetTile preset={preset} grid={grid} onPress={() => onPressItem?.(preset)} onEdit={() => onEdit(preset)} />;
}

const useStyles = makeStyles((theme, size) => ({
  list: { width: '100%', maxWidth: size(750), minHeight: size(280), paddingHorizontal: size(32), gap: size(12), alignSelf: 'center' },
  head: { height: size(54), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: size(28), fontWeight: '500', color: theme.subTitleTextColor },
  more: { flexDirection: 'row', alignItems: 'center', gap: size(2) },
  moreText: { fontSize: size(26), color: theme.text9 },
}));
