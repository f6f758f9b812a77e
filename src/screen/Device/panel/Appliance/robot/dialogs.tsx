/*
 * Holds the sheets for suction and for the route. Both read the current setting from robotSetup
 * and write a new one as soon as it is pressed, so there is no draft and no OK button, and the
 * sheet stays open. Pressing the value that is already set writes nothing.
 */
import { View } from 'react-native';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { MOP_ONLY, robotSetup, SWEEP_ONLY } from '#/device/appliance/robot';
import { powerFunctions, routeFunctions } from '#/device/appliance/robotTables';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { makeStyles } from '#/theme/theme';
import { PanelSheet, type Opened } from '../../kit/PanelSheet';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { FunctionOptions } from './FunctionOptions';

/** Suction. A robot that only sweeps also offers "max", for one run. */
export function CleanPowerDialog(opened: Opened) {
  const styles = useStyles();
  const t = useText();
  const { values, write } = usePanelDevice();
  const { mode, suction, most } = robotSetup(values);
  // Shared by the discs and the switch, which set different functions: the suction itself and
  // 'suction_max', where the switch's on and off become '1' and '0'.
  const set = (funNo: FunKey, value: string) => write([{ funNo, value, hold: true }]);
  return (
    <PanelSheet {...opened} titled name={t('吸力设置')}>
      <FunctionOptions
        name={t('吸力设置')}
        options={powerFunctions}
        chosen={suction}
        onChoose={(value) => value !== suction && set('suction_setting', value)}
      />
      {mode === SWEEP_ONLY ? (
        <View style={styles.row}>
          <ListSettingItem
            title={t('MAX吸力')}
            explain={t('开启后吸力增至最高，续航时间会缩短，建议满电使用。仅生效一次。')}
            toggle={{ value: most, onChange: (on) => set('suction_max', on ? '1' : '0') }}
          />
        </View>
      ) : null}
    </PanelSheet>
  );
}

/** Only a robot that mops has all routes. */
export function RouteDialog(opened: Opened) {
  const t = useText();
  const { values, write } = usePanelDevice();
  // Only MOP_ONLY gets the whole table; every other mode is offered just '1' and '4'. If the
  // device still reports another route, such as '2', no disc is lit until one is picked.
  const { mode, route } = robotSetup(values);
  return (
    <PanelSheet {...opened} titled name={t('路线偏好')}>
      <FunctionOptions
        name={t('路线偏好')}
        options={mode === MOP_ONLY ? routeFunctions : routeFunctions.filter(({ value }) => value === '1' || value === '4')}
        chosen={route}
        onChoose={(value) => value !== route && write([{ funNo: 'clean_route', value, hold: true }])}
      />
    </PanelSheet>
  );
}

const useStyles = makeStyles((_, size) => ({ row: { paddingLeft: size(40), paddingRight: size(10), paddingBottom: size(30) } }));
