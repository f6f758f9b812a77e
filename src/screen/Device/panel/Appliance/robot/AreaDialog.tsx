/*
 * Lets the user pick between the whole home and single areas of the map, and gives the result to
 * the caller without sending anything to the robot. AreaDialog loads the regions of the page's
 * device, while Choice keeps a draft that begins with the caller's last choice. OK passes the
 * draft on and closes the sheet; cancel only closes it. Undefined stands for the whole home and an
 * empty list for "areas, but none picked", so the two must not be merged.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '#/common/button/Button';
import { PopupFooter } from '#/common/button/PopupFooter';
import { ChipSection } from '#/common/input/ChipSection';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { regionName } from '#/device/appliance/robot';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../../page/context';
import { PanelSheet, type Opened } from '../../kit/PanelSheet';

/** The areas to clean, in the order in which they were picked. */
export type AreaChoice = readonly (string | number)[];

type Props = Opened & {
  /** Undefined is the whole home. */
  chosen: AreaChoice | undefined;
  onOk: (areas: AreaChoice | undefined) => void;
};

/** The whole home, or areas of the robot's map. */
export function AreaDialog({ chosen, onOk, ...opened }: Props) {
  const t = useText();
  const deviceId = usePageDevice().openDeviceId ?? '';
  // Without a device id no request is made and `data` stays undefined, so the sheet offers the
  // whole home alone.
  const { data, failed, reload } = useLoad(async () => (deviceId ? ServiceApi.syncRegionInfo({ deviceId }) : undefined), [deviceId]);
  return (
    <PanelSheet {...opened} titled name={t('清洁区域')}>
      <Choice
        regions={data?.regions ?? []}
        retry={failed && !data ? reload : undefined}
        start={chosen}
        onCancel={opened.onClose}
        onOk={(areas) => {
          // The caller takes the new areas before the sheet is told to close.
          onOk(areas);
          opened.onClose();
        }}
      />
    </PanelSheet>
  );
}

type ChoiceProps = {
  regions: readonly Parameters<typeof regionName>[0][];
  /** The areas could not be loaded. */
  retry?: () => void;
  start: AreaChoice | undefined;
  onOk: Props['onOk'];
  onCancel: () => void;
};

/** It is made anew each time the sheet opens, so that a cancelled choice is forgotten. */
function Choice({ regions, retry, start, onOk, onCancel }: ChoiceProps) {
  const styles = useStyles();
  const t = useText();
  // `start` counts on the first render only, so a later change of the caller's choice does not
  // reach a draft that is being edited.
  const [areas, setAreas] = useState(start);
  function toggle(value: string) {
    // Chips carry strings, but an area id may be a number. The lookup gives back the id in its own
    // type, so '3' becomes 3 again before it is compared or kept. A value that matches no region
    // is ignored.
    const area = regions.find(({ areaId }) => String(areaId) === value)?.areaId;
    if (area === undefined) return;
    // New areas go to the end, which keeps the order of picking: undefined, then 3 gives [3], then
    // 5 gives [3, 5], then 3 again gives [5]. Taking away the last one leaves [], which does not
    // turn back into the whole home.
    setAreas(areas?.includes(area) ? areas.filter((each) => each !== area) : [...(areas ?? []), area]);
  }
  return (
    <View style={styles.choice}>
      <ChipSection
        single
        title={t('全局')}
        options={[{ value: 'all', label: t('全局') }]}
        chosen={areas ? [] : ['all']}
        onPress={() => setAreas(undefined)}
      />
      {regions.length > 0 ? (
        <ChipSection
          narrow
          title={t('区域')}
          options={regions.map((region) => ({ value: String(region.areaId), label: regionName(region, t) }))}
          chosen={(areas ?? []).map(String)}
          onPress={toggle}
        />
      ) : null}
      {retry ? <Button small kind="quiet" label={t('重试')} onPress={retry} /> : null}
      <PopupFooter type="double" okPress={() => onOk(areas)} cancelPress={onCancel} />
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({ choice: { paddingHorizontal: size(40) } }));
