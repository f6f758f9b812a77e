import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { AppIcon } from '#/common/display/AppIcon';
import { FittingText } from '#/common/display/FittingText';
import { getCategoryByCid } from '#/device/categories';
import { getCategoryBgImg } from '#/img/backgrounds';
import { goTo } from '#/navigation/goTo';
import { colors } from '#/screen/Room/shared/colors';
import { PictureCard } from '#/screen/Room/shared/PictureCard';
import { CategoryEnum } from '#/service/kinds';
import type { CategoryRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { bgIndexOf, runQuickButton, showCategoryMenu } from './actions';

type Props = { category: CategoryRecord; grid: boolean; pictured: boolean };

export function CategoryCard({ category, grid, pictured }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const oneAtATime = useOneAtATime();
  const { uuid, name, smallBgUrl, bgUrl, lstBtn = [] } = category;
  const info = getCategoryByCid(uuid);
  const buttons = uuid === CategoryEnum.movie ? [] : lstBtn;

  const plainTitle = (
    <View style={grid ? styles.stacked : styles.beside}>
      <AppIcon name={info?.categoryIconIndex} size={size(grid ? 48 : 60)} color={info?.iconColor} />
      <FittingText style={styles.name}>{name}</FittingText>
    </View>
  );
  return (
    <PictureCard
      name={name}
      grid={grid}
      picture={pictured ? { uri: smallBgUrl || bgUrl, name: getCategoryBgImg(bgIndexOf(category)) } : undefined}
      title={pictured ? undefined : plainTitle}
      onPress={() => goTo('CategoryDetail', { id: uuid, title: name })}
      onMenu={(button) => showCategoryMenu(button, category)}
    >
      <View style={[styles.buttons, grid && styles.spread, grid && !pictured && styles.belowTitle]}>
        {buttons.map((button) => (
          <Press
            key={button.btnId}
            hitSlop={{ top: size(16), bottom: size(16) }}
            style={[styles.button, pictured && styles.darkButton]}
            onPress={() => oneAtATime(() => runQuickButton(button))}
          >
            <Text numberOfLines={1} style={[styles.label, pictured && styles.whiteLabel]}>
              {button.btnName}
            </Text>
          </Press>
        ))}
      </View>
    </PictureCard>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  beside: { maxWidth: size(520), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  stacked: { maxWidth: '100%', alignItems: 'flex-start', gap: size(20) },
  name: { flexShrink: 1, maxWidth: '100%', fontSize: size(28), fontWeight: '500', color: theme.textDefault },
  buttons: {
    position: 'absolute',
    left: size(30),
    right: size(30),
    bottom: size(30),
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: size(20),
    pointerEvents: 'box-none',
  },
  spread: { justifyContent: 'space-between', gap: size(10) },
  // Many buttons, or long ones, make the card higher: nothing may cover the name.
  belowTitle: { position: 'relative', left: 0, right: 0, bottom: 0, margin: size(30), marginTop: -size(14) },
  button: {
    maxWidth: '100%',
    minWidth: size(128),
    height: size(56),
    paddingHorizontal: size(12),
    justifyContent: 'center',
    borderRadius: size(28),
    backgroundColor: theme.plainPill,
  },
  darkButton: { backgroundColor: theme.picturePill },
  label: { textAlign: 'center', fontSize: size(24), color: theme.plainButtonText },
  whiteLabel: { color: theme.white },
}));
