import { Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { useFun } from '#/core/home/useFun';
import { useText } from '#/locales/text';
import { makeStyles, useLook } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';
import { usePageDevice } from '../../page/context';
import { filament } from '../../tile/filament';
import { Gap, PanelColumn } from '../kit/PanelColumn';
import { PowerPill } from '../kit/PowerPill';
import { colors } from './colors';

/** An electric water valve. */
export default function Valve() {
  const styles = useStyles();
  const { theme, size } = useLook(colors);
  const t = useText();
  const side = size(useIsLow() ? 280 : 450);
  const { on, send } = useFun(usePageDevice(), 'switch');
  return (
    <PanelColumn>
      <View style={styles.card}>
        <AppIcon name="list_block_eletap" size={side} color={on ? theme.valveOpen : theme.valveClosed} motion={filament(on)} />
        <Text style={styles.state}>{t(on ? 'combined_value_turn_on' : 'combined_value_turn_off')}</Text>
      </View>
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
  state: { marginVertical: size(70), textAlign: 'center', fontSize: size(48), color: theme.textDefault },
}));
