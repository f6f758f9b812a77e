import { Text, View } from 'react-native';
import { FlashList } from '@shopify/flash-list';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { Lottie } from '#/common/display/Lottie';
import { useText } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import { HorizontalScroll } from '#/platform/HorizontalScroll';
import type { MoviePart } from '#/service/dodad';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { tagOf } from './partFacts';

type FaceProps = {
  part: MoviePart;
  current: boolean;
  /** The current part isn't marked as playing: it is only chosen, or the player is offline. */
  still?: boolean;
  onPress: () => void;
};

const nameOf = ({ awards, name, serialNo }: MoviePart) => awards || name || String(serialNo ?? '');

function Tag({ part }: { part: MoviePart }) {
  const t = useText();
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const { label, color } = tagOf(part);
  return (
    <Text numberOfLines={1} style={[styles.tag, { backgroundColor: theme[color] }]}>
      {label === 'VIP' ? label : t(label)}
    </Text>
  );
}

/** A part by its number. */
export function PartNumber({ part, current, still, large, onPress }: FaceProps & { large?: boolean }) {
  const styles = useStyles();
  return (
    <Press aria-label={nameOf(part)} aria-current={current} style={[styles.square, large && styles.large]} onPress={onPress}>
      <Tag part={part} />
      {current && !still ? (
        <Lottie name="sound-bars" loop style={styles.playing} />
      ) : (
        <Text style={[styles.number, current && styles.current]}>{part.serialNo}</Text>
      )}
    </Press>
  );
}

/** A part by its picture. `beside`: its name stands at the picture's side. */
export function PartPicture({ part, current, still, beside, onPress }: FaceProps & { beside?: boolean }) {
  const styles = useStyles();
  return (
    <Press aria-current={current} style={beside ? styles.line : styles.card} onPress={onPress}>
      <View style={styles.picture}>
        <CommonImage key={part.imageH} fills name="common/test" uri={part.imageH} fit="cover" />
        <View style={styles.shade} />
        <Tag part={part} />
        {current && !still ? <Lottie name="sound-bars" loop style={styles.smallPlaying} /> : null}
        <Text style={styles.date}>{part.releaseTime?.slice(0, 10)}</Text>
      </View>
      <Text numberOfLines={2} style={[styles.name, beside && styles.besideName, current && styles.current]}>
        {nameOf(part)}
      </Text>
    </Press>
  );
}

type ListProps = Pick<FaceProps, 'still'> & {
  parts: readonly MoviePart[];
  currentId?: string;
  byPicture: boolean;
  onPress: (part: MoviePart) => void;
};

/** The parts in one line that scrolls sideways. */
export function PartStrip({ parts, currentId, byPicture, still, onPress }: ListProps) {
  const styles = useStyles();
  const Part = byPicture ? PartPicture : PartNumber;
  return (
    <View style={byPicture ? styles.pictures : styles.numbers}>
      <FlashList
        horizontal
        renderScrollComponent={HorizontalScroll}
        data={parts}
        extraData={currentId}
        showsHorizontalScrollIndicator={false}
        keyExtractor={({ partId }) => partId}
        renderItem={({ item }) => (
          <View style={styles.gap}>
            <Part part={item} still={still} current={item.partId === currentId} onPress={() => onPress(item)} />
          </View>
        )}
      />
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  tag: {
    position: 'absolute',
    top: 0,
    right: 0,
    maxWidth: '100%',
    paddingHorizontal: size(6),
    paddingVertical: size(2),
    borderBottomLeftRadius: size(10),
    fontSize: size(16),
    fontWeight: '600',
    color: theme.onPoster,
  },
  square: {
    width: size(88),
    height: size(88),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: size(16),
    backgroundColor: theme.listCard,
  },
  // On a sheet, which has the colour of a card.
  large: { width: size(100), height: size(100), backgroundColor: theme.dialogInputBg },
  number: { marginTop: size(14), fontSize: size(28), fontVariant: ['tabular-nums'], color: theme.textDefault },
  current: { color: theme.categoryRunOn },
  playing: { width: size(40), height: size(40) },
  smallPlaying: { position: 'absolute', left: size(10), bottom: size(10), width: size(24), height: size(24) },
  card: { width: size(240), gap: size(10) },
  line: { flexDirection: 'row', gap: size(24) },
  picture: { width: size(240), height: size(140), overflow: 'hidden', borderRadius: size(16), backgroundColor: theme.listCard },
  shade: { position: 'absolute', inset: 0, ...gradient(theme.partShade) },
  date: { position: 'absolute', right: size(10), bottom: size(8), fontSize: size(20), color: theme.onPoster },
  name: { fontSize: size(24), color: theme.textDefault },
  besideName: { flex: 1, alignSelf: 'center', fontSize: size(28) },
  pictures: { height: size(230) },
  numbers: { height: size(88) },
  gap: { marginRight: size(20) },
}));
