import { View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';

/** A cover, blurred until only colour is left, behind a whole page. */
export function CoverBackdrop({ cover }: { cover: string }) {
  const styles = useStyles();
  const { size } = useTheme();
  return (
    <View style={styles.backdrop}>
      <CommonImage name="music/cd_light" uri={cover} fills blur={size(100)} style={styles.cover} />
      <CommonImage name="panel/music/music_overlay" fills fit="fill" />
    </View>
  );
}

const useStyles = makeStyles(colors, (theme) => ({
  backdrop: { position: 'absolute', inset: 0, overflow: 'hidden', backgroundColor: theme.behindCover },
  // The blur's faded edges lie outside the screen.
  cover: { transform: [{ scale: 1.5 }] },
}));
