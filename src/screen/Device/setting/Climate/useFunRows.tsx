import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { applyWrites } from '#/core/home/control';
import { adminOnly } from '#/core/home/rights';
import { useDevice } from '#/core/home/useDevice';
import { useDeviceFunValMap } from '#/core/home/values';
import { namedOptions } from '#/device/climateOptions';
import { getCurFunValName } from '#/device/funs';
import type { FunKey } from '#/service/funKey';
import { useTheme } from '#/theme/theme';
import type { Row } from '../kit/rows';

type Option = { funNo: FunKey; value: string; forAdmins?: true };

/** What the pages of a fresh-air unit are made of: rows that show and set its functions. */
export function useFunRows(deviceId: string) {
  const { theme, size } = useTheme();
  const device = useDevice(deviceId);
  const values = useDeviceFunValMap(deviceId);
  const reading = (funNo: FunKey, title: string) => ({ title, needs: funNo, value: getCurFunValName(device, funNo, values[funNo] ?? '') });
  return {
    device,
    values,
    /** Shows the name of the function's value. */
    reading,
    /** The same, and a tap offers the function's values. */
    choice: (funNo: FunKey, title: string): Row => ({
      ...reading(funNo, title),
      kind: 'choice',
      as: 'sheet',
      options: namedOptions(device, funNo),
      write: { fun: funNo, hold: true },
    }),
    /** One of a function's values, with a tick when it is `chosen`. */
    option: ({ funNo, value, forAdmins }: Option, title: string, chosen: boolean): Row => {
      const choose = () => applyWrites(deviceId, [{ funNo, value, hold: true }]);
      return (
        <Press role="radio" aria-checked={chosen} activeOpacity={0.5} onPress={forAdmins ? adminOnly(choose) : choose}>
          <ListSettingItem title={title}>
            {chosen ? <AppIcon name="home_select" size={size(40)} color={theme.logo} /> : null}
          </ListSettingItem>
        </Press>
      );
    },
  };
}
