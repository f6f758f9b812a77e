import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { PictureButton } from '../TileButtons';

const sides = {
  songs: { back: ['previous_song', 'deviceunit/last'], on: ['next_song', 'deviceunit/next'] },
  film: { back: ['rewind_quickly', 'deviceunit/quickback'], on: ['fast_forward', 'deviceunit/quickForward2'] },
} as const;

type Props = {
  of: keyof typeof sides;
  plays: boolean;
  /** They stand beside the words unless told. */
  style?: StyleProp<ViewStyle>;
  onBack: () => void;
  onToggle: () => void;
  onForward: () => void;
};

export function Transport({ of, plays, style, onBack, onToggle, onForward }: Props) {
  const t = useText();
  const styles = useStyles();
  const { back, on } = sides[of];
  return (
    <View style={[styles.keys, style]}>
      <PictureButton label={t(back[0])} picture={back[1]} onPress={onBack} />
      <PictureButton label={t(plays ? 'pause' : 'play')} picture={plays ? 'deviceunit/pause' : 'deviceunit/playing'} onPress={onToggle} />
      <PictureButton label={t(on[0])} picture={on[1]} onPress={onForward} />
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({ keys: { position: 'absolute', top: size(20), right: size(16), flexDirection: 'row' } }));
