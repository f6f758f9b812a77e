import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { toast } from '#/common/overlay/toast';
import { sleep } from '#/core/format/check';
import { triggerScene } from '#/core/home/triggerScene';
import { textNow, useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { gradient } from '#/platform/gradient';
import { openDeviceDetail } from '#/screen/Device/tile/openDevice';
import { UnitType, type MainPageUnit } from '#/service/main';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsWide, useScreenScale } from '#/theme/useScreenScale';
import { unitKey } from '../units';
import { UnitIcon } from './UnitIcon';
import { useDescOf } from './useDescOf';

const FOLDED = 4;

/** A second tap within this many milliseconds belongs to the first. */
const DOUBLE_TAP = 1000;

async function open({ type, uuid, unit }: MainPageUnit) {
  if (type === UnitType.device) openDeviceDetail(unit);
  else if (type === UnitType.room) goTo('RoomDetailScreen', { title: unit.name, roomId: uuid });
  else if (type === UnitType.category) goTo('CategoryDetail', { id: uuid });
  else if (unit.canControl && (await triggerScene(uuid).sent)) toast(textNow('scene_trigger_success'));
}

const isResting = ({ type, unit }: MainPageUnit) =>
  type === UnitType.scene ? !unit.canControl : type === UnitType.device && unit.online === false;

/** What the service suggests before anything is typed. */
export function SearchSuggestPanel({ units }: { units: readonly MainPageUnit[] }) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const { safeWidth } = useScreenScale();
  const columns = useIsWide() ? 8 : 4;
  const [expanded, setExpanded] = useState(true);
  const width = Math.floor((safeWidth - 2 * size(28) - (columns - 1) * size(20)) / columns);
  return (
    <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false} contentContainerStyle={styles.panel}>
      <View style={styles.head}>
        <Text role="heading" style={styles.heading}>
          {t('search_suggest')}
        </Text>
        <Press aria-expanded={expanded} hitSlop={size(28)} onPress={() => setExpanded(!expanded)}>
          <Text style={styles.fold}>{t(expanded ? 'fold' : 'expand')}</Text>
        </Press>
      </View>
      <View style={styles.grid}>
        {(expanded ? units : units.slice(0, FOLDED)).map((item) => (
          <Suggestion key={unitKey(item)} item={item} width={width} />
        ))}
      </View>
    </ScrollView>
  );
}

function Suggestion({ item, width }: { item: MainPageUnit; width: number }) {
  const styles = useStyles();
  const { size } = useTheme();
  const descOf = useDescOf();
  const oneAtATime = useOneAtATime();
  return (
    <Press
      aria-label={item.unit.name}
      style={[styles.cell, { width, height: width * 1.25 }]}
      onPress={() => oneAtATime(() => Promise.all([open(item), sleep(DOUBLE_TAP)]))}
    >
      <UnitIcon item={item} size={size(60)} />
      <View style={[styles.words, isResting(item) && styles.resting]}>
        <Text numberOfLines={2} style={styles.name}>
          {item.unit.name}
        </Text>
        <Text numberOfLines={1} style={styles.desc}>
          {descOf(item) || ' '}
        </Text>
      </View>
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  panel: { paddingHorizontal: size(28), paddingBottom: size(60) },
  head: { height: size(80), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  heading: { fontSize: size(28), fontWeight: '500', color: theme.titleTextColor },
  fold: { fontSize: size(24), color: theme.listTextSub },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: size(20) },
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: size(16),
    borderRadius: size(24),
    boxShadow: theme.cardShadow,
    ...gradient(`linear-gradient(180deg, ${theme.unitLinearStart}, ${theme.unitLinearEnd})`),
  },
  words: { alignSelf: 'stretch', paddingHorizontal: size(4), gap: size(4) },
  resting: { opacity: 0.75 },
  name: { textAlign: 'center', fontSize: size(22), fontWeight: '500', color: theme.textNameColor },
  desc: { textAlign: 'center', fontSize: size(20), color: theme.text9 },
}));
