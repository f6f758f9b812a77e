/*
 * Edits the cleaning mode, the moisture of the mop and the back-wash interval in one sheet that
 * switches between two views. Modes writes mode and moisture to the device at once, through
 * `write`. BackWashChoice works on a draft, which is saved on OK through `robot.set`, because
 * these settings are properties from useRobotProperties and not functions of the device.
 * ChooseModeDialog holds the `washing` flag that selects the view and passes the same limited
 * back-wash to both.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { PopupFooter } from '#/common/button/PopupFooter';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { Slider } from '#/common/slider/Slider';
import type { Range } from '#/common/slider/range';
import { joinWords } from '#/core/format/words';
import { backWashRanges, limitedBackWash, modeWrites, readBackWash, robotSetup, SWEEP_ONLY, type BackWash } from '#/device/appliance/robot';
import { modeFunctions } from '#/device/appliance/robotTables';
import { useText } from '#/locales/text';
import { Tick } from '#/screen/Pick/records/Tick';
import { makeStyles } from '#/theme/theme';
import { PanelSheet, type Opened } from '../../kit/PanelSheet';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { FunctionOptions } from './FunctionOptions';
import { useRobotProperties } from './useRobotProperties';

const moistures: Range = { min: 1, max: 32, step: 1 };
/**
 * The border between the words for dry and wet: 15 reads as 偏干, 16 as standard and 17 as 偏湿.
 */
const STANDARD = 16;

/** Sweep or mop, how wet the mop is, and how often it is washed. */
export function ChooseModeDialog(opened: Opened) {
  const t = useText();
  const { device, values } = usePanelDevice();
  const robot = useRobotProperties(device.openDeviceId, { loading: true });
  const { moisture } = robotSetup(values);
  // The limit depends on the moisture, so this is worked out on each render and follows a change
  // made in the other view.
  const wash = limitedBackWash(readBackWash(robot.properties), moisture);
  const [washing, setWashing] = useState(false);

  // The panel keeps this dialog mounted while it is hidden, so the flag would outlive the sheet.
  // Clearing it makes the next opening begin with the modes.
  function close() {
    setWashing(false);
    opened.onClose();
  }

  // Returns to the modes without waiting for the requests. With type '2' and time 15 it sends the
  // type '2' and then the number '15'; with type '1' the number is the area. Type '3' has no
  // number, so only the type is sent. If the type is refused, the number is not sent either.
  async function save({ type, area, time }: BackWash) {
    setWashing(false);
    try {
      await robot.set('back_wash_type', type);
      // The number means square metres or minutes, as the type says, so it must not arrive first.
      if (type !== '3') await robot.set('backwash_area_or_time', String(type === '2' ? time : area));
    } catch {
      // The request shows its own failure.
    }
  }

  return (
    <PanelSheet {...opened} titled name={t(washing ? '回洗频率' : '清洁模式')} onClose={close}>
      {washing ? (
        <BackWashChoice start={wash} moisture={moisture} onOk={(next) => void save(next)} onCancel={() => setWashing(false)} />
      ) : (
        <Modes wash={wash} onWash={() => setWashing(true)} />
      )}
    </PanelSheet>
  );
}

function Modes({ wash, onWash }: { wash: BackWash; onWash: () => void }) {
  const styles = useStyles();
  const t = useText();
  const { values, write } = usePanelDevice();
  const { mode, moisture } = robotSetup(values);
  // Holds the moisture only during a drag, so that the row and its word follow the thumb before
  // anything is written. While it is undefined, the device's value shows.
  const [dragged, setDragged] = useState<number>();
  const wetness = dragged ?? moisture;
  const word = t(wetness === STANDARD ? 'standard' : wetness > STANDARD ? '偏湿' : '偏干');
  // Only types '1' and '2' have an entry; the lookup of '3' gives undefined and falls through to
  // 按分区. The numeric keys match because object keys are strings.
  const summary = { 1: `${t('按面积')} ${wash.area} m²`, 2: joinWords(t('按时间'), wash.time, t('min')) }[wash.type] ?? t('按分区');
  // Ends the preview as the value is written, so the slider goes back to following the device's
  // values.
  function setMoisture(value: number) {
    setDragged(undefined);
    write([{ funNo: 'mop_moisture', value, hold: true }]);
  }
  // The mop's rows are left out when the robot only sweeps. A mode is turned into its writes by
  // modeWrites, which also gets the current values, so one tap can be more than a single plain
  // write.
  return (
    <>
      <FunctionOptions name={t('清洁模式')} options={modeFunctions} chosen={mode} onChoose={(next) => write(modeWrites(values, next))} />
      {mode === SWEEP_ONLY ? null : (
        <View style={styles.rows}>
          <ListSettingItem title={t('拖布湿度')} value={`${wetness} | ${word}`} />
          <View style={styles.slider}>
            <Slider name={t('拖布湿度')} range={moistures} value={wetness} onPreview={setDragged} onSend={setMoisture} />
          </View>
          <View aria-hidden style={styles.marks}>
            {(['偏干', 'standard', '偏湿'] as const).map((mark) => (
              <Text key={mark} style={styles.mark}>
                {t(mark)}
              </Text>
            ))}
          </View>
          <ListSettingItem title={t('回洗频率')} value={summary} onPress={onWash} />
        </View>
      )}
    </>
  );
}

type ChoiceProps = { start: BackWash; moisture: number; onOk: (wash: BackWash) => void; onCancel: () => void };

/**
 * Area and time are both kept in the draft whatever the type is. Going from '1' to '2' and back
 * therefore finds the area as it was left, and the number that is not in use is never sent.
 */
function BackWashChoice({ start, moisture, onOk, onCancel }: ChoiceProps) {
  const styles = useStyles();
  const t = useText();
  const [wash, setWash] = useState(start);
  const ranges = backWashRanges(moisture);
  // `interval` names both the field of the draft and its entry in `ranges`, so one slider serves
  // area and time. Undefined leaves out slider and explanation. `as const` keeps the types as
  // literals, which the draft needs.
  const kinds = [
    { type: '1', title: t('按面积'), interval: 'area', unit: 'm²' },
    { type: '2', title: t('按时间'), interval: 'time', unit: t('min') },
    { type: '3', title: t('按分区'), interval: undefined, unit: '' },
  ] as const;
  return (
    <View style={styles.rows}>
      <View role="radiogroup" aria-label={t('回洗频率')}>
        {kinds.map(({ type, title, interval, unit }) => (
          <View key={type} style={styles.kind}>
            <Press role="radio" aria-checked={wash.type === type} onPress={() => setWash({ ...wash, type })}>
              <ListSettingItem title={title} explain={interval && joinWords(wash[interval], unit)}>
                <Tick on={wash.type === type} />
              </ListSettingItem>
            </Press>
            {interval ? (
              <View style={styles.slider}>
                <Slider
                  name={title}
                  unit={unit}
                  range={ranges[interval]}
                  value={wash[interval]}
                  onPreview={(next) => setWash({ ...wash, [interval]: next })}
                  onSend={(next) => setWash({ ...wash, [interval]: next })}
                />
              </View>
            ) : null}
          </View>
        ))}
      </View>
      <PopupFooter type="double" okPress={() => onOk(wash)} cancelPress={onCancel} />
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  rows: { paddingLeft: size(40), paddingRight: size(10), paddingBottom: size(30) },
  kind: { paddingBottom: size(20) },
  slider: { paddingRight: size(30) },
  marks: { paddingRight: size(30), flexDirection: 'row', justifyContent: 'space-between' },
  mark: { fontSize: size(24), color: theme.text9 },
}));
