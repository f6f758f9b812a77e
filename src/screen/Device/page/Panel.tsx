import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useText } from '#/locales/text';
import type { PanelName } from '#/device/kinds';
import { makeStyles } from '#/theme/theme';
import { PanelRegistry } from '../panel/registry';

/** The panel of that name, or the empty view. */
export function Panel({ name }: { name?: PanelName }) {
  const styles = useStyles();
  const t = useText();
  const Found = name && PanelRegistry[name];
  return Found ? <Found /> : <CommonEmptyView type="device" title={t('no_device')} style={styles.empty} />;
}

const useStyles = makeStyles((_, size) => ({ empty: { paddingBottom: size(176) } }));
