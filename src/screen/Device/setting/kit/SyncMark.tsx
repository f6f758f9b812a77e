import { AppIcon } from '#/common/display/AppIcon';
import { NarrowText } from '#/common/display/NarrowText';
import { makeStyles, useTheme } from '#/theme/theme';

/** Stands at the end of a row that copies or synchronises, in place of value and arrow. */
export function SyncMark({ text }: { text?: string }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  return (
    <>
      <AppIcon name="scene_running" size={size(32)} color={theme.logo} />
      {text ? (
        <NarrowText width={250} style={styles.text}>
          {text}
        </NarrowText>
      ) : null}
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({ text: { maxWidth: size(260), fontSize: size(26), color: theme.musicTabSelectText } }));
