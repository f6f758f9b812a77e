import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useGlide } from '#/common/button/useGlide';
import { useText } from '#/locales/text';
import { MotionView } from '#/platform/motion';
import { makeStyles } from '#/theme/theme';
import { colors } from './colors';

const lists = ['common', 'recommend'] as const;
export type ListName = (typeof lists)[number];

type Props = { chosen: ListName; /** Without it there are only the favourites. */ onChoose?: (list: ListName) => void; margin: number };

export function ListTabs({ chosen, onChoose, margin }: Props) {
  const styles = useStyles();
  const t = useText();
  const glide = useGlide(300);
  return (
    <View role={onChoose ? 'tablist' : undefined} style={[styles.tabs, { paddingHorizontal: margin }]}>
      {onChoose ? (
        lists.map((list) => (
          <Press key={list} role="tab" aria-selected={list === chosen} style={styles.tab} onPress={() => onChoose(list)}>
            <MotionView style={[glide, { opacity: list === chosen ? 1 : 0.5 }]}>
              <Text style={[styles.label, styles[list]]}>{t(list)}</Text>
            </MotionView>
          </Press>
        ))
      ) : (
        <Text role="heading" style={[styles.label, styles.common]}>
          {t('common')}
        </Text>
      )}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  tabs: { height: size(96), flexDirection: 'row', alignItems: 'center', gap: size(44) },
  tab: { alignSelf: 'stretch', justifyContent: 'center' },
  label: { fontSize: size(30), fontWeight: '500' },
  common: { color: theme.commonTab },
  recommend: { color: theme.textDefault },
}));
