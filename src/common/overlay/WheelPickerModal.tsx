import { useState } from 'react';
import { View } from 'react-native';
import { PopupFooter } from '#/common/button/PopupFooter';
import { Wheel, Wheels } from '#/common/input/Wheel';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { BottomModal } from './BottomModal';
import { linkedColumns, positionsOf, type WheelData } from './pickerData';
import { wheelName } from './wheelName';

type Props = {
  visible: boolean;
  close: () => void;
  titleText?: string;
  /** The chosen row of each wheel, from 0. */
  selectedValue: readonly number[];
  selectedData: WheelData;
  /** The first wheel chooses the rows of the others. */
  isCascader?: boolean;
  /** A text between two wheels, such as the colon of a time. */
  sign?: string;
  onConfirmOk: (positions: number[]) => void;
};

/** Wheels in a sheet that is open while `visible` is set. They take and return row numbers, those of `pickerShow` entries. */
export function WheelPickerModal({ visible, ...props }: Props) {
  const styles = useStyles();
  const t = useText();
  const name = props.titleText || t('please_select');
  return (
    <BottomModal visible={visible} name={name} titled={Boolean(props.titleText)} style={styles.sheet} onClose={props.close}>
      <Choice key={props.selectedValue.join()} name={name} {...props} />
    </BottomModal>
  );
}

function Choice({
  name,
  selectedValue,
  selectedData,
  isCascader = true,
  sign,
  onConfirmOk,
  close,
}: Omit<Props, 'visible'> & { name: string }) {
  const styles = useStyles();
  const t = useText();
  const { theme } = useTheme(colors);
  const [held, setHeld] = useState(selectedValue);
  const columns = linkedColumns(selectedData, held, isCascader);
  const positions = positionsOf(columns);

  function turn(wheel: number, row: number) {
    if (isCascader && wheel === 0) setHeld([row]);
    else setHeld((before) => columns.map((_, each) => (each === wheel ? row : (before[each] ?? 0))));
  }

  function confirm() {
    onConfirmOk(positions);
    close();
  }

  return (
    <View style={styles.choice}>
      <Wheels ground={theme.wheelSheet} sign={sign}>
        {columns.map(({ entries, position }, wheel) => (
          <Wheel
            key={isCascader && wheel > 0 ? `${wheel}:${positions[0]}` : wheel}
            name={wheelName(name, columns, wheel, t)}
            rows={entries.map(String)}
            value={position}
            onChange={(row) => turn(wheel, row)}
          />
        ))}
      </Wheels>
      <PopupFooter type="double" okPress={confirm} cancelPress={close} />
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  sheet: { backgroundColor: theme.wheelSheet },
  choice: { paddingTop: size(20), paddingBottom: size(40) },
}));
