import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { goTo } from '#/navigation/goTo';
import type { WeatherInfo } from '#/service/common';
import type { Banner } from '#/service/main';
import { makeStyles } from '#/theme/theme';
import { WeatherSign } from './WeatherSign';

/** The greeting. It is equally high for one line and for two, so a new text moves nothing. */
export function WelcomeBanner({ banner, weather }: { banner: Banner; weather?: WeatherInfo }) {
  const styles = useStyles();
  return (
    <Press style={styles.banner} onPress={() => goTo('WeatherDetail')}>
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.title}>
          {banner.title}
        </Text>
        <Text numberOfLines={2} style={styles.desc}>
          {banner.desc}
        </Text>
      </View>
      <WeatherSign iconIndex={weather?.iconIndex} side={160} replays />
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  banner: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: size(190) },
  words: { flexShrink: 1, maxWidth: size(480), gap: size(10) },
  title: { fontSize: size(36), fontWeight: '500', color: theme.titleTextColor },
  desc: { fontSize: size(24), lineHeight: size(33), color: theme.listTextSub },
}));
