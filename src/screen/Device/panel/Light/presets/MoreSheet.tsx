import { useState } from 'react';
import { Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { confirm } from '#/common/overlay/confirm';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { PresetSheet, SheetRow } from './PresetSheet';
import { PresetTile, PresetTiles } from '../shared/PresetTile';
import { getPresets, importHomePresets, savePresets } from './slots';

/** What concerns all six presets: their layout, a copy for other lights, and where new ones come from. */
export function MoreSheet({ device, isGridMode, onClose }: { device: DeviceRecord; isGridMode: boolean; onClose: () => void }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const deviceId = device.uuid;
  const [presets] = useState(() => getPresets(device));
  // A light may report its layout after the sheet has opened.
  const [chosenGrid, setGrid] = useState<boolean>();
  const grid = chosenGrid ?? isGridMode;

  async function importFromHome() {
    if (!(await confirm({ title: t('hint'), content: t('confirm_import_temperature_configuration'), okText: t('ok1') }))) return;
    // The request shows its own failure, and the sheet stays for another try.
    await importHomePresets(device).then(onClose, () => {});
  }

  function openSelection() {
    onClose();
    goTo('TempLightSelect', { deviceId });
  }

  const sources = (
    <>
      <SheetRow title={t('import_home_quick_configuration')} onPress={importFromHome} />
      <SheetRow title={t('select_color_Temperature')} onPress={openSelection} />
    </>
  );
  return (
    <PresetSheet
      name={t('more')}
      deviceId={deviceId}
      below={sources}
      onSave={(others) => savePresets([deviceId, ...others], presets, grid)}
      onClose={onClose}
    >
      <View style={styles.head}>
        <Text style={styles.title}>{t('color_temp')}</Text>
        <Press role="switch" aria-label={t('grid_layout')} aria-checked={grid} hitSlop={size(24)} onPress={() => setGrid(!grid)}>
          <AppIcon name={grid ? 'change_vertical' : 'category_change_list'} size={size(40)} color={theme.text9} />
        </Press>
      </View>
      <View style={styles.preview}>
        <PresetTiles grid={grid}>
          {presets.map((preset, slot) => (
            <PresetTile key={slot} preset={preset} grid={grid} style={styles.tile} />
          ))}
        </PresetTiles>
      </View>
    </PresetSheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  head: { paddingHorizontal: size(4), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: size(28), color: theme.listTextMain },
  // As high in both layouts, so that the button which flips them stays under the finger.
  preview: { height: size(230), marginBottom: size(10), justifyContent: 'center' },
  tile: { backgroundColor: theme.dialogInputBg, boxShadow: 'none' },
}));
