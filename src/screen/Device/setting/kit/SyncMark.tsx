import { Text } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { makeStyles, useLook } from '#/theme/theme';

/** Stands at the end of a row that copies or synchronises, in place of value and arrow. */
export function SyncMark({ text }: { text?: string }) {
  const styles = useStyles();
  const { theme, size } = useLook();
  return (
    <>
      <AppIcon name="scene_running" size={size(32)} color={theme.logo} />
      {text ? <Text style={styles.text}>{text}</Text> : null}
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({ text: { maxWidth: size(340), fontSize: size(26), color: theme.musicTabSelectText } }));
