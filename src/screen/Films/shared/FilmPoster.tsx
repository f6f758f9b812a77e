import { Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { NarrowText } from '#/common/display/NarrowText';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { colors } from './colors';

export type PosterFace = {
  picture?: string;
  /** An empty text is shown as "no score". Without `score` nothing is shown. */
  score?: string;
  /** In the upper right corner: where the film is, or how sharp. */
  tag?: string;
  /** The picture is shown whole. */
  whole?: boolean;
};

/** The upright picture of a film, with what its list says of it. `leads` adds the strip of a poster that opens the film. */
export function FilmPoster({ picture, score, tag, whole, leads }: PosterFace & { leads?: boolean }) {
  const t = useText();
  const styles = useStyles();
  return (
    <View style={styles.frame}>
      {/* A list uses the poster again, which would show the last film until this one's picture is there. */}
      <CommonImage key={picture} fills name="common/test" uri={picture} fit={whole && picture ? 'contain' : 'cover'} />
      {score === undefined ? null : (
        <NarrowText width={130} style={[styles.mark, styles.score]}>
          {score || t('none_score')}
        </NarrowText>
      )}
      {tag ? <Text style={[styles.mark, styles.tag]}>{tag}</Text> : null}
      {leads ? (
        <Text numberOfLines={1} style={styles.strip}>
          {t('detail')}
        </Text>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  frame: { width: size(214), height: size(300), overflow: 'hidden', borderRadius: size(20), backgroundColor: theme.listCard },
  mark: {
    position: 'absolute',
    top: 0,
    maxWidth: size(150),
    paddingHorizontal: size(10),
    paddingVertical: size(4),
    fontSize: size(22),
    fontWeight: '500',
    fontVariant: ['tabular-nums'],
    backgroundColor: theme.posterShade,
  },
  score: { left: 0, borderBottomRightRadius: size(16), color: theme.score },
  tag: { right: 0, borderBottomLeftRadius: size(16), color: theme.onPoster },
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    lineHeight: size(40),
    textAlign: 'center',
    fontSize: size(22),
    color: theme.onPoster,
    backgroundColor: theme.posterShade,
  },
}));
