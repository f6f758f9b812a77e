import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import type { PictureName } from '#/img/picture';
import { gradient } from '#/platform/gradient';
import { makeStyles, Zoom } from '#/theme/theme';
import { useZoom } from '#/theme/useScreenScale';
import { colors } from './colors';

type Props = { picture?: PictureName; children?: ReactNode };

/** A panel's front, 500 units square and blank without a picture. The children lie on it. */
export function Face(props: Props) {
  const zoom = useZoom();
  // On a phone held sideways it would be cut. Words on it need the room.
  return (
    <Zoom by={props.children ? 1 : Math.min(1, zoom)}>
      <Front {...props} />
    </Zoom>
  );
}

function Front({ picture, children }: Props) {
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
