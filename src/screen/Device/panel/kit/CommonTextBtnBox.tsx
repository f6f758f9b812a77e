import type { StyleProp, ViewStyle } from 'react-native';
import { checkHasFun, getDeviceFunConfig } from '#/device/funs';
import { addSpaceWithEnglish } from '#/locales/language';
import { useText, type TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { CommonTextBtn } from './CommonTextBtn';
import { PanelCard, Untinted } from './PanelCard';

type Props = {
  /** Each is also the key of its name. */
  funNoList: readonly Extract<FunKey, TextKey>[];
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A card with a button for each listed function that the device has. */
export function CommonTextBtnBox({ funNoList, disabled, style }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const t = useText();
  const device = usePageDevice();
  const present = funNoList.filter((funNo) => checkHasFun(device, funNo));
  if (present.length === 0) return null;
  const toggles = (funNo: FunKey) => getDeviceFunConfig(device, funNo)?.validVals?.length === 2;
  const width = size([654, 318][present.length - 1] ?? 206);
  return (
    <Untinted>
      <PanelCard dimmed={disabled} style={[styles.box, style]}>
        {present.map((funNo) => (
          <CommonTextBtn
            key={funNo}
            funNo={funNo}
            toggles={toggles(funNo)}
            name={t(funNo)}
            trueName={toggles(funNo) ? t('combined_cancel_value1', { value1: addSpaceWithEnglish(t(funNo), true) }).trim() : t(funNo)}
            falseName={t(funNo)}
            disabled={disabled}
            style={{ width }}
          />
        ))}
      </PanelCard>
    </Untinted>
  );
}

const useStyles = makeStyles((_, size) => ({
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: size(15),
    rowGap: size(20),
    paddingVertical: size(20),
    paddingLeft: size(20),
    paddingRight: 0,
  },
}));
