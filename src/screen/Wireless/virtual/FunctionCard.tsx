import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { Card } from '#/common/list/Card';
import { SwipeRow } from '#/common/list/SwipeRow';
import { useText } from '#/locales/text';
import type { VirtualFunMapEntry } from '#/service/virtualDevice';
import { makeStyles, useTheme } from '#/theme/theme';
import { DeviceWords } from '../shared/DeviceWords';

type Props = { entry: VirtualFunMapEntry; onBind: () => void; onFunction: () => void; onUnbind: () => void };

/** A function of a virtual device, and what stands for it. */
export function FunctionCard({ entry, onBind, onFunction, onUnbind }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const { fun, funName = fun, mapDeviceId, mapDeviceName: name, mapDeviceDesc: desc, mapDeviceIconIndex: iconIndex } = entry;
  const functionName = (entry.mapFunNo && entry.mapFunNoName) || t('set_conditions');
  return (
    <Card role="group" aria-label={funName} style={styles.card}>
      <Text role="heading" style={styles.title}>
        {funName}
      </Text>
      {mapDeviceId ? (
        <SwipeRow name={name ?? ''} right={[{ text: t('delete'), type: 'delete', onPress: onUnbind }]}>
          <View style={styles.row}>
            <DeviceWords device={{ name, desc, iconIndex }} />
            <Press hitSlop={size(20)} style={styles.function} onPress={() => onFunction()}>
              <Text numberOfLines={1} style={styles.functionName}>
                {functionName}
              </Text>
              <AppIcon name="common_next" size={size(30)} color={theme.listTextRightIcon} />
            </Press>
          </View>
        </SwipeRow>
      ) : (
        <Press style={styles.row} onPress={() => onBind()}>
          <AppIcon name="common_create" size={size(36)} color={theme.logo} />
          <Text style={styles.bind}>{t('添加绑定')}</Text>
        </Press>
      )}
    </Card>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: { paddingLeft: 0 },
  title: { paddingTop: size(30), paddingHorizontal: size(30), fontSize: size(28), fontWeight: '500', color: theme.listTextMain },
  row: { minHeight: size(110), paddingHorizontal: size(30), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  function: { maxWidth: '45%', flexDirection: 'row', alignItems: 'center', gap: size(6) },
  functionName: { flexShrink: 1, fontSize: size(26), color: theme.listTextRight },
  bind: { fontSize: size(28), color: theme.listTextMain },
}));
