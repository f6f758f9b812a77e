import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { SceneIcon } from '#/common/display/icons';
import { MarqueeText } from '#/common/display/MarqueeText';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { gradient } from '#/platform/gradient';
import type { SceneTemplateEntry } from '#/service/ai.types';
import { makeStyles, useTheme } from '#/theme/theme';

type Props = { templates: SceneTemplateEntry[]; handedOn: ParamsOf<'AddTempleteScreen'> };

/** Templates in two columns. The plus of each opens its form. */
export function RecommendedCards({ templates, handedOn }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  return (
    <View style={styles.grid}>
      {templates.map(({ tempId, title, desc, icon }, index) => (
        <View key={index} style={styles.cell}>
          <View style={styles.card}>
            <SceneIcon name={icon} />
            <View style={styles.words}>
              <Text numberOfLines={2} style={styles.title}>
                {title}
              </Text>
              <View style={styles.besidePlus}>
                <MarqueeText style={styles.desc} gap={50} pace={20} rest={3000}>
                  {desc ?? ''}
                </MarqueeText>
              </View>
            </View>
            <Press
              aria-label={`${t('add')}: ${title}`}
              hitSlop={size(24)}
              style={styles.plus}
              onPress={() => goTo('TempFormDetailScreen', { ...handedOn, tempId, title })}
            >
              <AppIcon name="common_add" size={size(32)} color={theme.white} />
            </Press>
          </View>
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  grid: { paddingHorizontal: size(18), flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '50%', paddingTop: size(20), paddingHorizontal: size(10) },
  card: {
    minHeight: size(130),
    flexGrow: 1,
    paddingHorizontal: size(20),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(16),
    borderRadius: size(20),
    boxShadow: theme.cardShadow,
    ...gradient(`linear-gradient(90deg, ${theme.cardLinearStart}, ${theme.cardLinearEnd})`),
  },
  words: { flex: 1, gap: size(8) },
  title: { fontSize: size(28), lineHeight: size(34), fontWeight: '500', color: theme.listTextMain },
  besidePlus: { marginRight: size(46) },
  desc: { fontSize: size(24), color: theme.listTextSub },
  plus: {
    position: 'absolute',
    right: size(20),
    bottom: size(14),
    width: size(40),
    height: size(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(20),
    backgroundColor: theme.logo,
  },
}));
