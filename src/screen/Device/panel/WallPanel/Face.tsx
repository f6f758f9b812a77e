import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import type { PictureName } from '#/img/picture';
import { gradient } from '#/platform/gradient';
import { makeStyles } from '#/theme/theme';
import { colors } from './colors';

/** A panel's front, 500 units square and blank without a picture. The children lie on it. */
export function Face({ picture, children }: { picture?: PictureName; children?: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={[styles.face, !picture && styles.blank]}>
      {picture ? <CommonImage name={picture} fills fit="contain" /> : null}
      {children}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  face: {
    width: size(500),
    height: size(500),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(45),
    boxShadow: theme.cardShadow,
  },
  blank: gradient(theme.blankFace),
}));
