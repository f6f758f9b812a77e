import { Text, View } from 'react-native';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { AppIcon } from '#/common/display/AppIcon';
import { Card } from '#/common/list/Card';
import { show } from '#/common/overlay/show';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { getHomeId } from '#/core/account/session';
import { useLoad } from '#/core/loading/useLoad';
import type { CallOptions } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { presetRanges, type LightPreset } from '#/device/lightPreset';
import { useText } from '#/locales/text';
import { EditSheet } from '#/screen/Device/panel/Light/shared/EditSheet';
import { PresetTile, PresetTiles } from '#/screen/Device/panel/Light/shared/PresetTile';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { recordWith, shownPresets } from './homePresetRecord';

const loadConfigs = (options?: CallOptions) => ServiceApi.getHomeConfig({}, options);

const askPreset = (preset: LightPreset) =>
  show<LightPreset>((close) => <EditSheet preset={preset} ranges={presetRanges()} onSave={close} onClose={() => close()} />).answer;

/** The presets of white light that a home offers to all its lights. */
export default function HomeDeviceQuickConfigScreen() {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme(colors);
  const oneAtATime = useOneAtATime();
  const { data, reload, refresh } = useLoad(loadConfigs, [], { retries: true });

  async function edit(slot: number) {
    const configs = data ?? (await loadConfigs({ loading: true }));
    if (!data) reload();
    const preset = shownPresets(configs, t)[slot];
    const changed = preset && (await askPreset(preset));
    if (!changed) return;
    // A save replaces all presets. Another phone may have changed one while this one was being edited.
    const latest = await loadConfigs({ loading: true, fresh: true });
    await ServiceApi.addOrUpdateConfig({ body: recordWith(latest, slot, changed, getHomeId(), t) });
    await refresh();
    toast(t('save_success'), 'center');
  }

  return (
    <BasePage headerTitle={t('device_quick_config')}>
      <Card style={styles.card}>
        <View style={styles.head}>
          <AppIcon name="list_block_switch_defaultlight" size={size(60)} color={theme.presetLamp} />
          <Text role="heading" style={styles.title}>
            {t('color_temp_light')}
          </Text>
        </View>
        <PresetTiles>
          {shownPresets(data, t).map((preset, slot) => (
            // The requests show their own failures.
            <PresetTile key={slot} preset={preset} style={styles.tile} onEdit={() => oneAtATime(() => edit(slot).catch(() => {}))} />
          ))}
        </PresetTiles>
      </Card>
    </BasePage>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: { maxWidth: size(694), paddingTop: size(30), paddingBottom: size(10), paddingRight: size(30) },
  head: { flexDirection: 'row', alignItems: 'center', gap: size(20), marginBottom: size(10) },
  title: { flex: 1, fontSize: size(28), fontWeight: '500', color: theme.listTextMain },
  tile: { flexShrink: 1, backgroundColor: 'transparent', boxShadow: 'none' },
}));
