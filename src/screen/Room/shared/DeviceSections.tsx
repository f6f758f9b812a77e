import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { unitSizes } from '#/device/kinds';
import { OftenUnitLayout } from '#/screen/Home/shared/OftenUnitLayout';
import { GAP, placeUnits, rowWidth, sizeOf, type Size } from '#/screen/Home/shared/layout';
import type { Sight } from '#/screen/Home/shared/useSight';
import { DeviceUnit, type UnitListKind } from '#/screen/Device/tile/DeviceUnit';
import { UnitType, type MainPageUnit } from '#/service/main';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsWide } from '#/theme/useScreenScale';
import { FOLD_HEIGHT, FoldButton } from './FoldButton';
import type { Section } from './sections';

type Named = Section & { name: string };

/** What a long press on a tile hands to the sorting screen, beside the devices of its section. */
type Sorting = { dataType: UnitListKind; id: string };

const HEADING = 66;

const unitsOf = ({ devices }: Section) => devices.map((unit): MainPageUnit => ({ type: UnitType.device, uuid: unit.uuid, unit }));

const useColumns = () => (useIsWide() ? 4 : 2);

/** Whether a device has the plain square tile, whatever its kind. */
type IsPlain = (device: DeviceRecord) => boolean;

const measureOf =
  (isPlain?: IsPlain) =>
  (unit: MainPageUnit): Size | undefined =>
    unit.type === UnitType.device && isPlain?.(unit.unit) ? unitSizes.square : sizeOf(unit);

/** Where each section begins, in points, and after the last one where they end. Computed, since most tiles are not drawn. */
export function useSectionTops(sections: readonly Section[], isPlain?: IsPlain) {
  const { size } = useTheme();
  const columns = useColumns();
  const tops = [0];
  for (const section of sections)
    tops.push(tops.at(-1)! + size(HEADING) + size(placeUnits(unitsOf(section), measureOf(isPlain), columns).height));
  return tops;
}

type Look = {
  sight: Sight;
  isPlain?: IsPlain;
  /** Page or headings name the room. */
  inRoom?: boolean;
  /** Stands at the end of a heading. */
  aside?: (section: Named) => ReactNode;
};

type Props = Look & {
  shown: Named[];
  hidden?: Named[];
  unfolded?: boolean;
  onUnfold?: (unfolded: boolean) => void;
  sorting?: Sorting;
  hiddenSorting?: Sorting;
};

/** Tiles under headings, and the hidden ones behind a button. */
export function DeviceSections({ shown, hidden = [], unfolded = false, onUnfold, sorting, hiddenSorting, ...look }: Props) {
  const { size } = useTheme();
  const tops = useSectionTops(shown, look.isPlain);
  const hiddenTops = useSectionTops(hidden, look.isPlain);
  const belowButton = tops.at(-1)! + size(FOLD_HEIGHT);
  return (
    <>
      {shown.map((section, index) => (
        <SectionView key={section.key} section={section} top={tops[index]!} sorting={sorting} {...look} />
      ))}
      {hidden.length > 0 && onUnfold ? <FoldButton of="devices" unfolded={unfolded} onChange={onUnfold} /> : null}
      {unfolded
        ? hidden.map((section, index) => (
            <SectionView key={section.key} section={section} top={belowButton + hiddenTops[index]!} sorting={hiddenSorting} {...look} />
          ))
        : null}
    </>
  );
}

function SectionView({ section, top, sorting, sight, isPlain, inRoom, aside }: Look & { section: Named; top: number; sorting?: Sorting }) {
  const styles = useStyles();
  const { size } = useTheme();
  const columns = useColumns();
  const itemDatas = section.devices.map((device) => ({ ...device, type: UnitType.device }));
  return (
    <View role="region" aria-label={section.name}>
      <View style={[styles.heading, { width: size(rowWidth(columns) - GAP) }]}>
        <Text role="heading" numberOfLines={1} style={styles.name}>
          {section.name}
        </Text>
        {aside?.(section)}
      </View>
      <OftenUnitLayout
        dataSource={unitsOf(section)}
        columns={columns}
        measure={measureOf(isPlain)}
        sight={{ ...sight, above: sight.above + top + size(HEADING) }}
        renderItem={(_, index) => {
          const device = section.devices[index]!;
          return <DeviceUnit device={device} inRoom={inRoom} isInGroup={isPlain?.(device)} itemDatas={itemDatas} {...sorting} />;
        }}
      />
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  heading: { alignSelf: 'center', height: size(HEADING), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  name: { flex: 1, fontSize: size(28), fontWeight: '500', color: theme.titleTextColor },
}));
