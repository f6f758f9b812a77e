import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useTransitionStyle } from '#/common/button/useTransitionStyle';
import { useText } from '#/locales/text';
import { MotionText } from '#/platform/motion';
import { makeStyles } from '#/theme/theme';

const lists = ['common', 'recommend'] as const;
export type ListName = (typeof lists)[number];

type Props = { chosen: ListName; /** Without it there are only the favourites. */ onChoose?: (list: ListName) => void; margin: number };

export function ListTabs({ chosen, onChoose, margin }: Props) {
  const styles = useStyles();
  const t = useText();
  const glide = useTransitionStyle(300);
  return (
    <View role={onChoose ? 'tablist' : undefined} style={[styles.tabs, { paddingHorizontal: margin }]}>
      {onChoose ? (
        lists.map((list) => (
          <Press key={list} role="tab" aria-selected={list === chosen} style={styles.tab} onPress={() => onChoose(list)}>
            <MotionText style={[styles.label, list === chosen && styles.chosen, glide]}>{t(list)}</MotionText>
          </Press>
        ))
      ) : (
        <Text role="heading" style={[styles.label, styles.chosen]}>
          {t('common')}
        </Text>
      )}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  tabs: { height: size(96), flexDirection: 'row', alignItems: 'center', gap: size(44) },
  tab: { alignSelf: 'stretch', justifyContent: 'center' },
  label: { fontSize: size(30), fontWeight: '500', color: theme.tabViewInactive },
  chosen: { color: theme.tabViewActive },
}));
