import { Button } from '#/common/button/Button';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { useSettings } from '../context';
import { groupEditor } from '../virtualEditor';

const editors = new Map([
  ['defaultsecurity', groupEditor('security')],
  ['virtualsensor', groupEditor('virtualSensor')],
]);

/** No page type names this section at present: the screen's own edit button serves these kinds. */
export default function SecurityConfig() {
  const styles = useStyles();
  const t = useText();
  const { uuid, pageType = '' } = useSettings().device;
  return <Button label={t('edit')} style={styles.button} onPress={() => editors.get(pageType)?.(uuid)} />;
}

const useStyles = makeStyles((_, size) => ({ button: { marginTop: size(50) } }));
