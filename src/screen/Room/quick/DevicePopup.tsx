import { useState, type ComponentType } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Sheet } from '#/common/overlay/Sheet';
import { show } from '#/common/overlay/show';
import { useBusValue } from '#/core/events/useBusValue';
import { isUnreachable } from '#/core/home/unreachable';
import { useDeviceList } from '#/core/home/useDevice';
import type { CategoryInfo } from '#/device/categories';
import { kindOf } from '#/device/kinds';
import { useText } from '#/locales/text';
import { CategoryEnum } from '#/service/kinds';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { ArrowButton } from './buttons';
import { colors } from './colors';
import { ClimateQuickControl, CurtainQuickControl, FreshAirQuickControl, MovieQuickControl, MusicQuickControl } from './controls';
import { LightQuickControl } from './LightQuickControl';

type Props = { structId: string; category: CategoryInfo };

/** Opens the quick controls for one category of a room. */
export const showDevicePopup = (props: Props) => void show(() => <DevicePopup {...props} />);

const controls: Partial<Record<string, ComponentType<{ device: DeviceRecord }>>> = {
  [CategoryEnum.air_con]: ClimateQuickControl,
  [CategoryEnum.floor_heat]: ClimateQuickControl,
  [CategoryEnum.fresh_air]: FreshAirQuickControl,
  [CategoryEnum.curtain]: CurtainQuickControl,
  [CategoryEnum.music]: MusicQuickControl,
  [CategoryEnum.movie]: MovieQuickControl,
};

function DevicePopup({ structId, category }: Props) {
  const styles = useStyles();
  const t = useText();
  const devices = useDeviceList(structId, category.uuid).filter(({ pageType }) => !kindOf(pageType).flags.includes('notMusic'));
  const isOffline = useBusValue(['cut_off_change', 'ws_reg_change'], () => devices.some(({ uuid }) => isUnreachable(uuid)));
  return (
    <Sheet position="centre" name={t(category.nameKey)} style={styles.box}>
      {/* They still work, as the buttons of an offline tile do. If they were any paler, some words couldn't be read. */}
      <View style={isOffline && styles.offline}>
        {category.uuid === CategoryEnum.light ? (
          <LightQuickControl structId={structId} lights={devices} />
        ) : (
          <OneAtATime categoryId={category.uuid} devices={devices} />
        )}
      </View>
    </Sheet>
  );
}

function OneAtATime({ categoryId, devices }: { categoryId: string; devices: DeviceRecord[] }) {
  const styles = useStyles();
  const t = useText();
  const { theme } = useTheme();
  // By id, so that the deletion of another device doesn't put a different one under the finger.
  const [chosenId, setChosenId] = useState<string>();
  const index = Math.max(
    0,
    devices.findIndex(({ uuid }) => uuid === chosenId),
  );
  const device = devices[index];
  const Control = controls[categoryId];
  const step = (by: number) => setChosenId(devices.at((index + by) % devices.length)?.uuid);
  return (
    <>
      <View style={styles.row}>
        {device && Control ? (
          <Control key={device.uuid} device={device} />
        ) : (
          <Text style={styles.text}>{t('no_quick_control_devices_found')}</Text>
        )}
      </View>
      {devices.length > 1 ? (
        <View style={[styles.row, styles.stepper]}>
          <ArrowButton back glyphSize={32} color={theme.textC} onPress={() => step(-1)} />
          <Text numberOfLines={2} aria-live="polite" style={styles.text}>
            {device?.name}
          </Text>
          <ArrowButton glyphSize={32} color={theme.textC} onPress={() => step(1)} />
        </View>
      ) : null}
    </>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  box: { width: size(640), borderRadius: size(20), backgroundColor: theme.quickRow },
  offline: { opacity: 0.7 },
  row: { minHeight: size(150), paddingHorizontal: size(20), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  stepper: {
    paddingHorizontal: size(42),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: theme.listLine,
    backgroundColor: theme.stepperBar,
  },
  text: { flex: 1, textAlign: 'center', fontSize: size(28), color: theme.textDefault },
}));
