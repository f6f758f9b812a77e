// The three stages of copying properties to other devices.
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { PopupFooter } from '#/common/button/PopupFooter';
import { Press } from '#/common/button/Press';
import { RowButton } from '#/common/button/RowButton';
import { AppIcon } from '#/common/display/AppIcon';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { toggled } from '#/common/input/toggled';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useText } from '#/locales/text';
import { RowKind } from '#/screen/Pick/records/options';
import { SelectListItem } from '#/screen/Pick/records/SelectListItem';
import { Tick } from '#/screen/Pick/records/Tick';
import { isFiltering, narrowed, type RoomCategoryFilter } from '#/screen/Pick/rooms/filter';
import { askFilter } from '#/screen/Pick/rooms/RoomCategoryFilterModal';
import type { DeviceProperty } from '#/service/device';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { toggledAll, type BatchSyncResult } from './batch';
import { nameOf } from './property';
import { asTarget, TargetCard } from './targets';

type Ids = readonly string[];

type PropertiesProps = { properties: readonly DeviceProperty[]; keys: Ids; onChange: (keys: Ids) => void; onNext: () => void };

export function ChooseProperties({ properties, keys, onChange, onNext }: PropertiesProps) {
  const styles = useStyles();
  const t = useText();
  return (
    <>
      <View style={styles.countLine}>
        <Text style={styles.count}>{t('selected_item_count', { count: keys.length })}</Text>
      </View>
      <ScrollView contentContainerStyle={[styles.list, styles.underCount]}>
        {properties.map((property) => (
          <Press
            key={property.key}
            role="checkbox"
            aria-checked={keys.includes(property.key)}
            onPress={() => onChange(toggled(keys, property.key))}
          >
            <Card>
              <ListSettingItem title={nameOf(property)}>
                <Tick on={keys.includes(property.key)} />
              </ListSettingItem>
            </Card>
          </Press>
        ))}
        {properties.length === 0 ? <CommonEmptyView type="common" title={t('no_syncable_properties')} /> : null}
      </ScrollView>
      <PopupFooter okText={t('next_step')} okPress={onNext} />
    </>
  );
}

type TargetsProps = {
  devices: readonly DeviceRecord[];
  ids: Ids;
  filter: RoomCategoryFilter;
  onChange: (ids: Ids) => void;
  onFilter: (filter: RoomCategoryFilter) => void;
  onStart: () => void;
};

export function ChooseTargets({ devices, ids, filter, onChange, onFilter, onStart }: TargetsProps) {
  const styles = useStyles();
  const t = useText();
  const [search, setSearch] = useState('');
  const shown = narrowed(devices, filter, search);
  const shownIds = shown.map(({ uuid }) => uuid);
  const allChosen = shown.length > 0 && shownIds.every((id) => ids.includes(id));
  const changeFilter = async () => onFilter((await askFilter(filter, { showCategory: false })) ?? filter);
  return (
    <>
      <SearchFilterBar
        placeholderText={t('input_device_name')}
        searchEnd={setSearch}
        filtering={isFiltering(filter)}
        select={changeFilter}
      />
      <Press
        role="checkbox"
        aria-label={t('select_all')}
        aria-checked={allChosen}
        style={styles.countLine}
        onPress={() => onChange(toggledAll(ids, shownIds))}
      >
        <Text style={styles.count}>{t('selected_item_count', { count: ids.length })}</Text>
        <Tick on={allChosen} />
      </Press>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.list}>
        {shown.map((device) => (
          <SelectListItem
            key={device.uuid}
            type={RowKind.device}
            item={asTarget(device, t('未分配'))}
            ticked={ids.includes(device.uuid)}
            onPress={(id) => onChange(toggled(ids, id))}
          />
        ))}
        {shown.length === 0 ? <CommonEmptyView type="device" title={t('no_device')} /> : null}
      </ScrollView>
      <Text style={styles.note}>{t('sync_overwrites_target_configuration')}</Text>
      <PopupFooter okText={t('start_sync')} okPress={onStart} />
    </>
  );
}

export function Results({ results, onRetry }: { results: readonly BatchSyncResult[]; onRetry: (result: BatchSyncResult) => void }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {results.map((result) => (
        <TargetCard key={result.item.uuid} device={result.item}>
          {result.failedPropKeys.length > 0 ? (
            <RowButton label={t('重试')} of={result.item.name} onPress={() => onRetry(result)} />
          ) : (
            <View accessible role="img" aria-label={t('sync_successful')}>
              <AppIcon name="common_list_success" size={size(40)} color={theme.logo} />
            </View>
          )}
        </TargetCard>
      ))}
    </ScrollView>
  );
}

const useStyles = makeStyles((theme, size) => ({
  countLine: { height: size(88), paddingHorizontal: size(58), flexDirection: 'row', alignItems: 'center' },
  count: { flex: 1, fontSize: size(28), fontVariant: ['tabular-nums'], color: theme.textDefault },
  list: { flexGrow: 1, paddingBottom: size(20) },
  underCount: { marginTop: -size(20) },
  note: { marginTop: size(16), marginHorizontal: size(58), textAlign: 'center', fontSize: size(24), color: theme.listTextSub },
}));
