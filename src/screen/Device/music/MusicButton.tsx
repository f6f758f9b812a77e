import type { Ref } from 'react';
import type { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import type { PictureName } from '#/img/picture';
import { makeStyles, useTheme } from '#/theme/theme';

type Props = { label: string; /** In design units. */ width: number; ref?: Ref<View>; onPress: () => void } & (
  | { glyph: GlyphName; color: string }
  | { picture: PictureName }
);

/** A glyph or a picture to press, in a place large enough for a thumb. */
export function MusicButton({ label, width, ref, onPress, ...face }: Props) {
  const styles = useStyles();
  const side = useTheme().size(width);
  return (
    <Press ref={ref} aria-label={label} style={styles.key} onPress={onPress}>
      {'glyph' in face ? (
        <AppIcon name={face.glyph} size={side} color={face.color} />
      ) : (
        <CommonImage name={face.picture} style={{ width: side, height: side }} />
      )}
    </Press>
  );
}

const useStyles = makeStyles((_, size) => ({
  key: { minWidth: size(88), minHeight: size(88), alignItems: 'center', justifyContent: 'center' },
}));
