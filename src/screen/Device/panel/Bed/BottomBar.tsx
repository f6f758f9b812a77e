import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { makeStyles, useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { usePageDevice } from '../../page/context';
import { useSceneCentre } from '../../page/scenes/useSceneCentre';

/** The bed's page has no tabs, so the ways to its scenes and alarms stand here. */
export function BottomBar() {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const { bottom } = useScreenScale();
  const { uuid: deviceId } = usePageDevice();
  const scenes = useSceneCentre();
  return (
    <View style={[styles.bar, { paddingBottom: bottom }]}>
      <Press style={styles.item} onPress={scenes.open}>
        <AppIcon name="scene" size={size(44)} color={theme.logo} />
        <View style={styles.words}>
          <Text style={styles.name}>{scenes.title}</Text>
          <Text style={styles.count}>{scenes.text}</Text>
        </View>
      </Press>
      <View style={styles.line} />
      <Press style={styles.item} onPress={() => goTo('SimBedTiming', { deviceId })}>
        <AppIcon name="common_time" size={size(44)} color={theme.logo} />
        <Text style={[styles.name, styles.words]}>{t('预约定时')}</Text>
      </Press>
      {scenes.sheet}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  bar: { flexDirection: 'row', alignItems: 'center', backgroundColor: theme.listCard, boxShadow: theme.barShadow },
  item: {
    flex: 1,
    minHeight: size(120),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: size(20),
    paddingHorizontal: size(20),
  },
  words: { flexShrink: 1 },
  name: { fontSize: size(28), color: theme.textDefault },
  count: { marginTop: size(4), fontSize: size(22), fontVariant: ['tabular-nums'], color: theme.text9 },
  line: { width: size(1), height: size(60), backgroundColor: theme.listLine },
}));
