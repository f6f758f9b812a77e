import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useFun } from '#/core/home/useFun';
import { checkFunCanRead } from '#/device/funs';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { Gap, PanelColumn } from '../kit/PanelColumn';
import { StagePicture } from '../kit/StagePicture';
import { colors } from './colors';

/** A switch that reports its state has one key, which shows it. Any other has one for on and one for off. */
export default function PlainSwitch() {
  const styles = useStyles();
  const t = useText();
  const device = usePageDevice();
  const { on, send } = useFun(device, 'switch');
  return (
    <PanelColumn>
      <Gap weight={1} />
      {checkFunCanRead(device, 'switch') ? (
        <Press role="switch" aria-label={t('turn_on')} aria-checked={on} onPress={() => send(!on, { hold: true })}>
          <StagePicture name={on ? 'panel/switch/switch_on' : 'panel/switch/switch_off'} width={348} />
        </Press>
      ) : (
        <View style={styles.box}>
          {[true, false].map((wanted) => (
            <Press key={String(wanted)} style={styles.key} onPress={() => send(wanted)}>
              <Text style={styles.word}>{wanted ? 'ON' : 'OFF'}</Text>
            </Press>
          ))}
        </View>
      )}
      <Gap weight={1.5} />
    </PanelColumn>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  box: { padding: size(40), gap: size(40), borderRadius: size(60), backgroundColor: theme.switchBox },
  key: {
    width: size(380),
    height: size(240),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(40),
    backgroundColor: theme.switchKey,
  },
  word: { fontSize: size(80), fontWeight: '500', color: theme.text9 },
}));
