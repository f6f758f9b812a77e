/*
 * Lists the extra functions that a dishwasher programme offers and lets each be changed in a
 * dialog of its own. The sheet stores no choices: a pressed row asks for a value, `onExtra` hands
 * it to the caller, and the new `extras` come back as props that renew both the rows and the
 * heading. The question for the storage hours is exported, so that it can be asked outside this
 * sheet too.
 */
import { View } from 'react-native';
import { PopupFooter } from '#/common/button/PopupFooter';
import { AppIcon } from '#/common/display/AppIcon';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { askNumber } from '#/common/overlay/askNumber';
import { BottomModal } from '#/common/overlay/BottomModal';
import { choose } from '#/common/overlay/choose';
import { checkParseInt } from '#/core/format/check';
import { joinWords } from '#/core/format/words';
import { extraOptions, programmeText } from '#/device/appliance/dishwasher';
import { extraValMap, type DishWasherProgram, type ExtraVal, type OverlayFunctionValues } from '#/device/appliance/dishwasherTables';
import { getCurFunValName, getDeviceFunConfig } from '#/device/funs';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import type { Opened } from '../../kit/PanelSheet';

/** Asks for the hours of drying storage, within what the machine takes. */
export function askStorageHours(device: Partial<DeviceRecord>, hours: string | undefined, title: string) {
  // The empty object keeps the destructuring from throwing when the device has no configuration
  // for this function. Both limits are then undefined, and 1 and 168 are given as their defaults.
  const { minVal, maxVal } = getDeviceFunConfig({ ...device }, 'air_set_hour') ?? {};
  return askNumber({ title, value: checkParseInt(hours, 1), min: checkParseInt(minVal, 1), max: checkParseInt(maxVal, 168), step: 1 });
}

type Props = Opened & {
  device: Partial<DeviceRecord>;
  programme: DishWasherProgram;
  extras: OverlayFunctionValues;
  /**
   * Called at once for each answered question, before OK is pressed.
   */
  onExtra: (extra: ExtraVal, value: string) => void;
  /**
   * Cancel closes the sheet and no more; extras that were already passed to `onExtra` are not
   * taken back here.
   */
  onOk: () => void;
  okText: string;
  cancelText: string;
  /** Of the duration in the heading. */
  units: { hour: string; min: string };
  /** In a scene there is no drying storage. */
  withoutStorage?: boolean;
};

/** The extra functions of a programme. The choice of one lies over this sheet, which then shows the new duration. */
export function ExtrasSheet({ device, programme, extras, onExtra, onOk, okText, cancelText, units, withoutStorage, ...opened }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  // Without `withoutStorage` the whole list passes; with it only 'air_set_hour' is dropped, and
  // the order stays.
  const offered = programme.extraVals.filter((extra) => !withoutStorage || extra !== 'air_set_hour');

  // The hours are asked for as a number and the other extras are chosen from a list, so the answer
  // is made a string before it is passed on. Undefined means no answer and leaves the extra as it
  // was. The test is for undefined and not for falsy values, so a 0 still counts as an answer.
  async function ask(extra: ExtraVal) {
    const value =
      extra === 'air_set_hour'
        ? await askStorageHours(device, extras.air_set_hour, t('选择时间'))
        : await choose(t(extraValMap[extra].title), extraOptions(programme, extra, device.mapFunValShowNames?.[extra]));
    if (value !== undefined) onExtra(extra, String(value));
  }

  // The heading is the text built from programme and extras. When that is empty, the plain title
  // of the programme takes its place.
  return (
    <BottomModal
      {...opened}
      titled
      name={programmeText(programme, extras, t, units) || t(programme.title)}
      footer={<PopupFooter type="double" okText={okText} cancelText={cancelText} okPress={onOk} cancelPress={opened.onClose} />}
    >
      <View style={styles.rows}>
        {offered.map((extra) => {
          const { title, content, icon } = extraValMap[extra];
          const value = extras[extra];
          // Hours that are not set give an empty string, so the row does not show the unit without
          // a number.
          const hours = value ? joinWords(value, t('小时')) : '';
          return (
            <ListSettingItem
              key={extra}
              title={t(title)}
              explain={t(content)}
              before={
                <View style={styles.badge}>
                  <AppIcon name={icon} size={size(40)} color={theme.white} />
                </View>
              }
              value={extra === 'air_set_hour' ? hours : getCurFunValName(device, extra, value ?? '')}
              onPress={() => void ask(extra)}
            />
          );
        })}
      </View>
    </BottomModal>
  );
}

/**
 * The badge is a circle: its radius of 36 is half of 72.
 */
const useStyles = makeStyles((theme, size) => ({
  rows: { paddingLeft: size(30), gap: size(10), paddingBottom: size(20) },
  badge: {
    width: size(72),
    height: size(72),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(36),
    backgroundColor: theme.logo,
  },
}));
