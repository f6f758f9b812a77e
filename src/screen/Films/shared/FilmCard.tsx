import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { FilmPoster, type PosterFace } from './FilmPoster';

export type FilmFace = PosterFace & { title?: string };

type Props = {
  face: FilmFace;
  /** In a list from which one film is chosen: whether it is this one. */
  chosen?: boolean;
  /** A tap opens the film. */
  leads?: boolean;
  onPress: () => void;
};

export function FilmCard({ face: { title, ...poster }, chosen, leads = true, onPress }: Props) {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme();
  const name = title || t('unknown');
  return (
    <Press role={chosen === undefined ? 'button' : 'radio'} aria-checked={chosen} aria-label={name} style={styles.card} onPress={onPress}>
      <FilmPoster {...poster} leads={leads} />
      {chosen ? (
        <View style={styles.chosen}>
          <AppIcon name="home_select" size={size(60)} color={theme.logo} />
        </View>
      ) : null}
      <Text numberOfLines={2} style={[styles.title, chosen && { color: theme.categoryRunOn }]}>
        {name}
      </Text>
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: { width: size(214), gap: size(12) },
  chosen: {
    position: 'absolute',
    width: size(214),
    height: size(300),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(20),
    borderWidth: size(6),
    borderColor: theme.logo,
  },
  title: { textAlign: 'center', fontSize: size(26), lineHeight: size(32), color: theme.textDefault },
}));
