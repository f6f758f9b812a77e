import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { DeviceSign } from '../panel/kit/DeviceSign';
import { Gap, PanelColumn, Stage } from '../panel/kit/PanelColumn';
import { PageText } from '../panel/kit/PageText';
import { usePageDevice } from './context';

/** The control tab of a device without a panel, such as a gateway: its picture, and whether it is online. */
export function NothingToControl() {
  const styles = useStyles();
  const t = useText();
  const { online } = usePageDevice();
  return (
    <PanelColumn>
      <Gap weight={2} />
      <Stage>
        <DeviceSign lit={!!online} />
      </Stage>
      <PageText units={36} aria-live="polite" style={styles.state}>
        {t(online ? 'online' : 'offline')}
      </PageText>
      <PageText style={styles.words}>{t('nothing_to_control_here')}</PageText>
      <Gap weight={3} />
    </PanelColumn>
  );
}

const useStyles = makeStyles((theme, size) => ({
  state: { marginTop: size(50), fontWeight: '500' },
  words: { marginTop: size(12), marginHorizontal: size(56), color: theme.listTextSub },
}));
