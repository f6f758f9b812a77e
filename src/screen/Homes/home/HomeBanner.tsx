import { Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { useText } from '#/locales/text';
import type { HomeForm } from '#/service/home';
import { makeStyles } from '#/theme/theme';

/** The home's name and counts on its picture, which reaches under the card below. */
export function HomeBanner({ form: { homeName, roomNum = 0, deviceNum = 0, members } }: { form: Partial<HomeForm> }) {
  const styles = useStyles();
  const t = useText();
  const counts = [`${t('home_rooms')} ${roomNum}`, `${t('home_devices')} ${deviceNum}`];
  // A guest isn't told who lives here.
  if (members?.length !== 0) counts.push(`${t('member')} ${members?.length ?? 0}`);
  return (
    <View style={styles.banner}>
      <View style={styles.picture}>
        <CommonImage name="home/homeImg" style={styles.garden} />
      </View>
      <Text role="heading" numberOfLines={1} style={[styles.words, styles.name]}>
        {homeName}
      </Text>
      <View style={styles.counts}>
        {counts.map((count, index) => (
          <Text key={index} style={styles.words}>
            {count}
          </Text>
        ))}
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  // The counts move under a long name rather than cut it.
  banner: {
    minHeight: size(90),
    marginTop: size(20),
    marginHorizontal: size(47),
    paddingTop: size(36),
    paddingHorizontal: size(30),
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: size(24),
    rowGap: size(8),
  },
  picture: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    // Under the card below it.
    bottom: -size(60),
    minHeight: size(250),
    overflow: 'hidden',
    borderRadius: size(20),
    backgroundColor: theme.logo,
  },
  garden: { width: '100%', height: size(250) },
  words: { fontSize: size(28), color: theme.btnFontColor },
  name: { maxWidth: '100%', fontSize: size(36), fontWeight: '600' },
  // They end before the house.
  counts: { maxWidth: size(480), flexDirection: 'row', flexWrap: 'wrap', columnGap: size(20) },
}));
