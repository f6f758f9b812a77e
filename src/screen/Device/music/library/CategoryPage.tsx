import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { ChipSection } from '#/common/input/ChipSection';
import { BottomModal } from '#/common/overlay/BottomModal';
import { HeaderBar } from '#/common/page/HeaderBar';
import { HeaderBackButton } from '#/common/page/HeaderButtons';
import type { Page } from '#/core/loading/pager';
import type { ReadHost } from '#/core/music/useHostAnswer';
import { useText } from '#/locales/text';
import { useHeader } from '#/navigation/useHeader';
import { makeStyles } from '#/theme/theme';
import type { SongRow } from '../songRow';
import { useRouteHost } from '../useRouteHost';
import { HostRows, ShownRows, useHostRows } from './HostRows';
import { LibraryPage } from './LibraryPage';

/** The id is kept as the host sent it, because some hosts tell 5 from "5". */
export type Category = { id: string | number; name: string };
export type CategoryGroup = {
  name: string;
  items: readonly Category[];
  /** What the page shows at first, if this group knows it. */
  first?: Category;
};

/** The one group that every host calls the same, whatever the language. */
export const RECOMMENDED = '推荐';

/** The page opens on the first category of the first group. */
export const firstChosen = ([first, ...others]: readonly CategoryGroup[]) =>
  first ? [{ ...first, first: first.items.find(({ id }) => id) }, ...others] : [];

type Props = {
  deviceId: string;
  /** `show` takes the groups that are known by now, where they come one by one. */
  ask: (read: ReadHost, show: (groups: readonly CategoryGroup[]) => void) => Promise<readonly CategoryGroup[]>;
  load: (read: ReadHost, page: number, categoryId: Category['id']) => Promise<Page<SongRow>>;
};

/** The sheets of one category as cards. The header's button offers all categories. */
export function CategoryPage({ deviceId, ask, load }: Props) {
  const t = useText();
  const styles = useStyles();
  const device = useRouteHost(deviceId);
  const [early, setEarly] = useState<readonly CategoryGroup[]>([]);
  const loaded = useHostRows<CategoryGroup>(deviceId, async (read) => ({ items: await ask(read, setEarly), more: false }));
  const groups = loaded.items.length > 0 ? loaded.items : early;
  const [choice, setChoice] = useState<{ category: Category; taps: number }>();
  const [choosing, setChoosing] = useState(false);
  useHeader({ onRight: () => setChoosing(true) });
  const category = choice?.category ?? groups.find(({ first }) => first)?.first;
  const shown = (name: string) => (name === RECOMMENDED ? t('recommend') : name);

  return (
    <LibraryPage device={device}>
      <Text role="heading" numberOfLines={1} style={styles.name}>
        {category ? shown(category.name) : loaded.loading ? '' : t('CategorySheet_list_tip')}
      </Text>
      {category ? (
        // A tap on the chosen category loads it again, too.
        <HostRows grid key={`${category.id} ${choice?.taps}`} device={device} load={(read, page) => load(read, page, category.id)} />
      ) : (
        <ShownRows grid device={device} pages={{ ...loaded, items: [] }} />
      )}
      <BottomModal isAllScreen name={t('combined_all_category')} visible={choosing} onClose={() => setChoosing(false)}>
        <HeaderBar title={t('combined_all_category')} left={<HeaderBackButton onPress={() => setChoosing(false)} />} />
        <ScrollView contentContainerStyle={styles.groups}>
          {groups.map(({ name, items }) => (
            <ChipSection
              single
              key={name}
              title={shown(name)}
              options={items.map((item) => ({ value: String(item.id), label: item.name }))}
              chosen={[String(category?.id)]}
              onPress={(id) => {
                const chosen = items.find((item) => String(item.id) === id);
                if (chosen) setChoice({ category: chosen, taps: (choice?.taps ?? 0) + 1 });
                setChoosing(false);
              }}
            />
          ))}
        </ScrollView>
      </BottomModal>
    </LibraryPage>
  );
}

const useStyles = makeStyles((theme, size) => ({
  name: {
    paddingTop: size(10),
    paddingBottom: size(20),
    marginHorizontal: size(28),
    fontSize: size(32),
    fontWeight: '500',
    color: theme.textDefault,
  },
  groups: { paddingHorizontal: size(40), paddingTop: size(20), paddingBottom: size(60) },
}));
