import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { PanelRegistry } from '../panel/registry';

/** The panel of that name, or the empty view. */
export function Panel({ name = '' }: { name?: string }) {
  const styles = useStyles();
  const t = useText();
  const Found = PanelRegistry[name];
  return Found ? <Found /> : <CommonEmptyView type="device" title={t('no_device')} style={styles.empty} />;
}

const useStyles = makeStyles((_, size) => ({ empty: { paddingBottom: size(176) } }));
