import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useFun } from '#/core/home/useFun';
import { checkFunCanRead } from '#/device/funs';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';
import { usePageDevice } from '../../page/context';
import { SignPage, StateSwitch } from '../kit/StateSwitch';
import { colors } from './colors';

/** A switch that reports its state has one button, which shows it. Any other has one for on and one for off. */
export default function PlainSwitch() {
  const styles = useStyles();
  const t = useText();
  const isLow = useIsLow();
  const device = usePageDevice();
  const { on, send } = useFun(device, 'switch');
  if (checkFunCanRead(device, 'switch'))
    return <StateSwitch on={on} state={t(on ? 'on' : 'off')} label={t('turn_on')} onPress={() => send(!on, { hold: true })} />;
  return (
    <SignPage on={false}>
      <View style={[styles.box, isLow && styles.row]}>
        {[true, false].map((wanted) => (
          <Press key={String(wanted)} style={styles.key} onPress={() => send(wanted)}>
            <Text style={styles.word}>{wanted ? 'ON' : 'OFF'}</Text>
          </Press>
        ))}
      </View>
    </SignPage>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  box: { maxWidth: '94%', padding: size(40), gap: size(40), borderRadius: size(60), backgroundColor: theme.switchBox },
  row: { flexDirection: 'row' },
  key: {
    width: size(380),
    height: size(240),
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(40),
    backgroundColor: theme.switchButton,
  },
  word: { fontSize: size(80), fontWeight: '500', color: theme.text9 },
}));
