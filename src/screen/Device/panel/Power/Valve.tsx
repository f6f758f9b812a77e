import { Text, View } from 'react-native';
import { useFun } from '#/core/home/useFun';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';
import { usePageDevice } from '../../page/context';
import { Fold, Gap, PanelColumn } from '../kit/PanelColumn';
import { PowerPill } from '../kit/PowerPill';
import { StagePicture } from '../kit/StagePicture';

/** An electric water valve. */
export default function Valve() {
  const styles = useStyles();
  const t = useText();
  const isLow = useIsLow();
  const device = usePageDevice();
  const { on, send } = useFun(device, 'switch');
  return (
    <PanelColumn>
      <View style={[styles.card, isLow && styles.low]}>
        <StagePicture name={on ? 'panel/power/valve_on' : 'panel/power/valve_off'} width={isLow ? 280 : 450} />
        <Text style={styles.state}>
          {t(device.online === false ? 'offline' : on ? 'combined_value_turn_on' : 'combined_value_turn_off')}
        </Text>
      </View>
      <Fold />
      {isLow ? <Gap weight={1} /> : null}
      <PowerPill on={on} onPress={() => send(!on, { hold: true })} />
      <Gap weight={1} />
    </PanelColumn>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: {
    flexGrow: 4,
    width: size(670),
    margin: size(40),
    paddingTop: size(100),
    alignItems: 'center',
    borderRadius: size(30),
    backgroundColor: theme.listCard,
    boxShadow: theme.cardShadow,
  },
  low: { marginVertical: size(20), paddingTop: size(40) },
  state: { marginVertical: size(70), textAlign: 'center', fontSize: size(48), color: theme.textDefault },
}));
