import { Text, View } from 'react-native';
import { OftenUnitLayout } from '#/screen/Home/shared/OftenUnitLayout';
import { GAP, placeUnits, rowWidth, sizeOf } from '#/screen/Home/shared/layout';
import type { Sight } from '#/screen/Home/shared/useSight';
import { DeviceUnit, type UnitListKind } from '#/screen/Device/tile/DeviceUnit';
import { UnitType, type MainPageUnit } from '#/service/main';
import { makeStyles, useLook } from '#/theme/theme';
import { useIsWide } from '#/theme/useScreenScale';
import { FOLD_HEIGHT, FoldButton } from './FoldButton';
import type { Section, Sections } from './sections';

type Named = Section & { name: string };

/** What a long press on a tile hands to the sorting screen, beside the devices of its section. */
type Sorting = { dataType: UnitListKind; id: string; refreshData: () => void };

const HEADING = 66;

const unitsOf = ({ devices }: Section) => devices.map((unit): MainPageUnit => ({ type: UnitType.device, uuid: unit.uuid, unit }));

const useColumns = () => (useIsWide() ? 4 : 2);

/** Where each section begins, in points, and after the last one where they end. Computed, since most tiles are not drawn. */
export function useSectionTops(sections: readonly Section[]) {
  const { size } = useLook();
  const columns = useColumns();
  const tops = [0];
  for (const section of sections) tops.push(tops.at(-1)! + size(HEADING) + size(placeUnits(unitsOf(section), sizeOf, columns).height));
  return tops;
}

type Props = Sections<Named> & {
  unfolded: boolean;
  onUnfold: (unfolded: boolean) => void;
  sight: Sight;
  sorting: Sorting;
  hiddenSorting?: Sorting;
};

/** Tiles under headings, and the hidden ones behind a button. */
export function DeviceSections({ shown, hidden, unfolded, onUnfold, sight, sorting, hiddenSorting }: Props) {
  const { size } = useLook();
  const [tops, hiddenTops] = [useSectionTops(shown), useSectionTops(hidden)];
  const belowButton = tops.at(-1)! + size(FOLD_HEIGHT);
  return (
    <>
      {shown.map((section, index) => (
        <SectionView key={section.key} section={section} top={tops[index]!} sight={sight} sorting={sorting} />
      ))}
      {hidden.length > 0 ? <FoldButton of="devices" unfolded={unfolded} onChange={onUnfold} /> : null}
      {unfolded
        ? hidden.map((section, index) => (
            <SectionView key={section.key} section={section} top={belowButton + hiddenTops[index]!} sight={sight} sorting={hiddenSorting} />
          ))
        : null}
    </>
  );
}

function SectionView({ section, top, sight, sorting }: { section: Named; top: number; sight: Sight; sorting?: Sorting }) {
  const styles = useStyles();
  const { size } = useLook();
  const columns = useColumns();
  const itemDatas = section.devices.map((device) => ({ ...device, type: UnitType.device }));
  return (
    <View role="region" aria-label={section.name}>
      <Text role="heading" numberOfLines={1} style={[styles.heading, { width: size(rowWidth(columns) - GAP) }]}>
        {section.name}
      </Text>
      <OftenUnitLayout
        dataSource={unitsOf(section)}
        columns={columns}
        sight={{ ...sight, above: sight.above + top + size(HEADING) }}
        renderItem={(_, index) => <DeviceUnit device={section.devices[index]!} itemDatas={itemDatas} {...sorting} />}
      />
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  heading: {
    alignSelf: 'center',
    height: size(HEADING),
    fontSize: size(28),
    lineHeight: size(HEADING),
    fontWeight: '500',
    color: theme.titleTextColor,
  },
}));
