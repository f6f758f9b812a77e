import { useState } from 'react';
import { Text } from 'react-native';
import { chipOf, ChipSection } from '#/common/input/ChipSection';
import { ChipSheet } from '#/common/input/ChipSheet';
import { toggled } from '#/common/input/toggled';
import { show } from '#/common/overlay/show';
import { getIsNewPatch } from '#/core/lan/intercom/firmware';
import { categoriesById, type CategoryInfo } from '#/device/categories';
import { useText } from '#/locales/text';
import { CategoryEnum } from '#/service/kinds';
import { makeStyles } from '#/theme/theme';
import { noFilter, type RoomCategoryFilter } from './filter';
import { useFloorsOf } from './useFloorsOf';

type Sections = {
  showRoom?: boolean;
  showCategory?: boolean;
  /** Only the categories that an intercom host serves. */
  isAkuvox?: boolean;
  /** The home whose rooms are offered, if it isn't the current one. */
  homeId?: string;
};

/** Opens on the choice that holds now. Gives the new one, or nothing when the user went back. */
export function askFilter(current: RoomCategoryFilter, { showRoom = true, showCategory = true, isAkuvox, homeId }: Sections = {}) {
  const offered = isAkuvox ? intercomCategories() : categoriesById;
  const categories = showCategory ? offered : [];
  return show<RoomCategoryFilter>((close) => (
    <RoomCategoryFilterModal start={current} homeId={homeId} showRoom={showRoom} categories={categories} onOK={close} />
  )).answer;
}

function intercomCategories() {
  const { light, curtain, air_con, music, floor_heat, fresh_air } = CategoryEnum;
  const served: string[] = [light, curtain, air_con, music, ...(getIsNewPatch() ? [floor_heat, fresh_air] : [])];
  return categoriesById.filter(({ uuid }) => served.includes(uuid));
}

type Props = {
  start: RoomCategoryFilter;
  homeId?: string;
  showRoom: boolean;
  categories: readonly CategoryInfo[];
  onOK: (filter: RoomCategoryFilter) => void;
};

function RoomCategoryFilterModal({ start, homeId, showRoom, categories, onOK }: Props) {
  const styles = useStyles();
  const t = useText();
  const floors = useFloorsOf(homeId);
  const [filter, setFilter] = useState(start);
  const toggle = (list: keyof RoomCategoryFilter) => (id: string) => setFilter({ ...filter, [list]: toggled(filter[list], id) });
  return (
    <ChipSheet name={t('filter')} height={932} onReset={() => setFilter(noFilter)} onOK={() => onOK(filter)}>
      {showRoom ? (
        <>
          <Text role="heading" style={styles.heading}>
            {t('room_list')}
          </Text>
          {floors.map(({ uuid, name, rooms }) => (
            <ChipSection
              key={uuid}
              narrow
              minor
              title={name}
              options={rooms.map(chipOf)}
              chosen={filter.roomIds}
              onPress={toggle('roomIds')}
            />
          ))}
        </>
      ) : null}
      {categories.length > 0 ? (
        <ChipSection
          title={t('category1')}
          options={categories.map(({ uuid, nameKey }) => ({ value: uuid, label: t(nameKey) }))}
          chosen={filter.categoryIds}
          onPress={toggle('categoryIds')}
        />
      ) : null}
    </ChipSheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  heading: { marginBottom: size(24), fontSize: size(28), fontWeight: '500', color: theme.titleTextColor },
}));
