import { useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { BottomModal } from '#/common/overlay/BottomModal';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { PopupFooter } from '#/common/button/PopupFooter';
import { Press } from '#/common/button/Press';
import { wholeDeviceList } from '#/core/home/refresh';
import { takesPresets } from '#/device/lightPreset';
import { useText } from '#/locales/text';
import { selectRecords } from '#/screen/Pick/selectRecords';
import { makeStyles, useTheme } from '#/theme/theme';

type Props = {
  name: string;
  /** The light whose presets these are. With it the sheet offers to copy them to others. */
  deviceId?: string;
  /** Gets the lights that shall have a copy. */
  onSave: (others: string[]) => void;
  onClose: () => void;
  /** Above and below the row that chooses those lights. */
  children: ReactNode;
  below?: ReactNode;
};

/** The frame of both sheets. */
export function PresetSheet({ name, deviceId, onSave, onClose, children, below }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const [others, setOthers] = useState<string[]>([]);

  async function chooseOthers() {
    const choice = await selectRecords({
      fetchAllData: async () => (await wholeDeviceList()).filter((device) => device.uuid !== deviceId && takesPresets(device)),
      selectedValue: others,
      showAllSelect: true,
      showFilter: true,
      notshowCategory: true,
    });
    if (choice) setOthers(choice.ids);
  }

  function save() {
    onSave(others);
    onClose();
  }

  const header = (
    <View style={styles.head}>
      <Text role="heading" style={styles.title}>
        {name}
      </Text>
      <Press aria-label={t('close_sheet')} hitSlop={size(24)} style={styles.close} onPress={onClose}>
        <AppIcon name="common_close" size={size(40)} color={theme.text9} />
      </Press>
    </View>
  );
  const footer = <PopupFooter type="double" okText={t('save')} okPress={save} cancelPress={onClose} style={styles.foot} />;
  return (
    <BottomModal name={name} visible header={header} footer={footer} onClose={onClose}>
      <View style={styles.body}>
        {children}
        {deviceId ? (
          <SheetRow
            title={t('light_sync_settings_other_devices')}
            value={others.length > 0 ? t('selected', { count: others.length }) : t('light_go_to_sync')}
            onPress={chooseOthers}
          />
        ) : null}
        {below}
      </View>
    </BottomModal>
  );
}

/** A framed row. What its children hold stands under it, inside the frame. */
export function SheetRow({ children, ...row }: Parameters<typeof ListSettingItem>[0]) {
  const styles = useStyles();
  return (
    <View style={styles.frame}>
      <ListSettingItem {...row} style={children ? undefined : styles.row} />
      {children}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  head: { minHeight: size(58), marginTop: size(34), marginHorizontal: size(28), justifyContent: 'center' },
  title: { marginHorizontal: size(60), textAlign: 'center', fontSize: size(30), fontWeight: '500', color: theme.dialogTitleColor },
  close: { position: 'absolute', right: size(4) },
  body: { paddingHorizontal: size(28), paddingVertical: size(20), gap: size(20) },
  frame: { paddingLeft: size(30), borderRadius: size(30), borderWidth: 1, borderColor: theme.line4 },
  row: { minHeight: size(116) },
  foot: { paddingBottom: size(40) },
}));
