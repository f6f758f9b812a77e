/*
 * Sets up an oven's work mode in a sheet, either to start it or to change one that runs.
 * OvenPicker is open while it has a mode and mounts Setup only then, so each opening begins with
 * fresh state. Setup remembers row numbers rather than temperatures or times: ovenColumns turns
 * mode and rows into the lists on the wheels, and ovenRecord turns rows and extras into the record
 * for the caller.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PopupFooter } from '#/common/button/PopupFooter';
import { ChipSection } from '#/common/input/ChipSection';
import { Wheel, Wheels } from '#/common/input/Wheel';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { BottomModal } from '#/common/overlay/BottomModal';
import { assistsOf, noExtras, ovenColumns, ovenRecord, ovenRows, ovenRowText, type OvenRecord } from '#/device/appliance/oven';
import { firePowerRowList, steamQuantityOptions, type OvenWorkMode } from '#/device/appliance/ovenTables';
import { useText, type TextKey } from '#/locales/text';
import type { FunValues } from '#/service/records';
import { makeStyles } from '#/theme/theme';

type Props = {
  mode: OvenWorkMode;
  /** The values of an oven that runs this mode. They are changed, and nothing is started. */
  running?: FunValues;
  onStart: (record: OvenRecord) => void;
};

/** The sheet in which a work mode is set up: temperature and time on wheels, and what may assist. */
export function OvenPicker({ mode, onClose, ...props }: Omit<Props, 'mode'> & { mode: OvenWorkMode | undefined; onClose: () => void }) {
  const t = useText();
  return (
    <BottomModal visible={!!mode} titled name={mode ? t(mode.name) : ''} onClose={onClose}>
      {mode ? <Setup mode={mode} onClose={onClose} {...props} /> : null}
    </BottomModal>
  );
}

function Setup({ mode, running, onStart, onClose }: Props & { onClose: () => void }) {
  const styles = useStyles();
  const t = useText();
  // Each entry is the position in its wheel's list. An empty array puts all wheels on row 0. The
  // values of a running oven are read once, so later reports do not move the wheels under the
  // user's hand.
  const [rows, setRows] = useState(() => (running ? ovenRows(mode, running) : []));
  // A missing or empty value spreads to nothing and leaves the default from `noExtras`. A
  // `fire_power` of '3' replaces it with fire '3', because later spreads win.
  const [extras, setExtras] = useState(() => ({
    ...noExtras,
    ...(running?.fire_power && { fire: running.fire_power }),
    ...(running?.steam_quantity && { steam: running.steam_quantity }),
  }));
  // Worked out on each render, since the lists can depend on the rows: the hour decides which
  // minutes are offered.
  const columns = ovenColumns(mode, rows);
  const assists = assistsOf(mode);
  // Fills the rows up to the number of wheels, so no gap remains. With three wheels and no rows
  // yet, turning wheel 1 to row 4 gives [0, 4, 0].
  const turn = (wheel: number, row: number) => setRows((before) => columns.map((_, each) => (each === wheel ? row : (before[each] ?? 0))));

  // The last argument tells ovenRecord whether the oven is already running. The record is handed
  // over before the sheet closes.
  function start() {
    onStart(ovenRecord(mode, rows, extras, !!running));
    onClose();
  }

  // Serves both assists: `extra` names the field that is read and replaced, so the choice of one
  // leaves the other alone.
  const chips = (title: TextKey, options: typeof steamQuantityOptions, extra: 'steam' | 'fire') => (
    <ChipSection
      single
      title={t(title)}
      options={options.map(({ value, text }) => ({ value, label: t(text) }))}
      chosen={[extras[extra]]}
      onPress={(value) => setExtras({ ...extras, [extra]: value })}
    />
  );
  // Preheating is offered only before a start and only for modes that have it. A wheel whose list
  // became shorter shows its last row at most: row 45 in a list of 30 shows as row 29. Of the
  // microwave powers only those that the mode allows are listed.
  return (
    <>
      <Wheels>
        {columns.map(({ name, list }, wheel) => (
          <Wheel
            // The minutes of another hour are another wheel.
            key={`${name}${list[0]}-${list.length}`}
            name={wheelNames[name].map((word) => t(word)).join(' ')}
            rows={list.map((value) => ovenRowText(name, value, t))}
            value={Math.min(rows[wheel] ?? 0, list.length - 1)}
            onChange={(row) => turn(wheel, row)}
          />
        ))}
      </Wheels>
      <View style={styles.extras}>
        {mode.pre_heat && !running ? (
          <ListSettingItem
            icon="pure_preheat"
            title={t('预热')}
            explain={t('请勿放入食物，预热完成时需手动继续')}
            toggle={{ value: extras.preheat, onChange: (preheat) => setExtras({ ...extras, preheat }) }}
            style={styles.preheat}
          />
        ) : null}
        {assists.steam ? chips('蒸汽辅助', steamQuantityOptions, 'steam') : null}
        {assists.fire
          ? chips(
              '微波辅助',
              firePowerRowList.filter(({ value }) => assists.fire?.includes(value)),
              'fire',
            )
          : null}
      </View>
      <PopupFooter type="double" okText={t('启动')} cancelText={t('取消')} okPress={start} cancelPress={onClose} />
    </>
  );
}

/**
 * Words that are translated one by one and joined with a space to name a wheel. Hour, minute and
 * second begin with the same word and differ in the second. Setup reads this while rendering, when
 * the module has been evaluated, so it may stand below it.
 */
const wheelNames = {
  fire: ['火力'],
  temp: ['温度'],
  weight: ['重量'],
  hour: ['时间', '时'],
  minute: ['时间', '分'],
  second: ['时间', '秒'],
} satisfies Record<string, TextKey[]>;

const useStyles = makeStyles((_, size) => ({
  extras: { paddingTop: size(30), paddingHorizontal: size(40) },
  preheat: { marginBottom: size(30), paddingRight: 0 },
}));
