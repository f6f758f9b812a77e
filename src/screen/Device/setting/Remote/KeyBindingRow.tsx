import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { RowButton } from '#/common/button/RowButton';
import { AppIcon } from '#/common/display/AppIcon';
import { useText } from '#/locales/text';
import type { KeyBinding } from '#/service/device';
import { makeStyles, useTheme } from '#/theme/theme';
import { openKeyScene, releaseKey } from './keyScene';

type Props = {
  binding: KeyBinding;
  title: string;
  /** Of the scene's editor. */
  editorTitle?: string;
  onOpen?: () => void;
  onReleased?: () => void;
};

/** One way of pressing a remote's key: opens its scene, or a new one, and offers to release the key. */
export function KeyBindingRow({ binding, title, editorTitle, onOpen, onReleased }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const { sceneId } = binding;

  function open() {
    onOpen?.();
    openKeyScene(binding, editorTitle);
  }
  async function release(id: string) {
    if (await releaseKey(id)) onReleased?.();
  }
  return (
    <View style={styles.row}>
      <Press aria-label={`${title}: ${t(sceneId ? 'bound' : 'unbound')}`} activeOpacity={0.5} style={styles.scene} onPress={open}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Text style={styles.state}>{t(sceneId ? 'bound' : 'unbound')}</Text>
        <AppIcon name="common_next" size={size(32)} color={theme.listTextRightIcon} />
      </Press>
      {sceneId ? <RowButton quiet label={t('unbind')} of={title} onPress={() => void release(sceneId)} /> : null}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { minHeight: size(110), paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  scene: { flex: 1, minHeight: size(110), flexDirection: 'row', alignItems: 'center', gap: size(12) },
  title: { flex: 1, fontSize: size(28), color: theme.listTextMain },
  state: { fontSize: size(26), color: theme.listTextRight },
}));
