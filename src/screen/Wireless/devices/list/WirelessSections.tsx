import { useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { RowButton } from '#/common/button/RowButton';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useSight } from '#/screen/Home/shared/useSight';
import { CategoryChips } from '#/screen/Room/shared/CategoryChips';
import { DeviceSections, useSectionTops } from '#/screen/Room/shared/DeviceSections';
import { inCategories, withCategory } from '#/screen/Room/shared/sections';
import { CategoryEnum } from '#/service/kinds';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';

/** Only lights keep the tile of their kind. */
const isPlain = ({ wirelessCategoryId }: DeviceRecord) => wirelessCategoryId !== 'light';

type Props = {
  records: readonly DeviceRecord[];
  refresh: () => Promise<void>;
  /** Of an empty list, for those who may add. */
  first?: { label: string; onPress: () => void };
};

/** One tab of the list: a chip for each category, and the tiles under their headings. */
export function WirelessSections({ records, refresh, first }: Props) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const { bottom } = useScreenScale();
  const { sight, onScroll } = useSight(0);
  const list = useRef<ScrollView>(null);
  const [chip, setChip] = useState<{ key: string }>();
  const sections = inCategories(records).map((section) => withCategory(section, t));
  const tops = useSectionTops(sections, isPlain);

  function jumpTo(key: string) {
    setChip({ key });
    list.current?.scrollTo({ y: tops[sections.findIndex((section) => section.key === key)], animated: true });
  }

  return (
    <>
      {sections.length > 0 ? <CategoryChips groups={sections} chosen={chip} onPress={jumpTo} style={styles.chips} /> : null}
      <PullToRefresh onRefresh={refresh}>
        <ScrollView
          ref={list}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={50}
          contentContainerStyle={[styles.list, { paddingBottom: bottom + size(20) }]}
          onScroll={onScroll}
        >
          {sections.length === 0 ? (
            <CommonEmptyView type="device" title={t('no_device')} btnText={first?.label} onPress={first?.onPress} />
          ) : null}
          <DeviceSections
            shown={sections}
            sight={sight}
            isPlain={isPlain}
            aside={({ key }) =>
              key === CategoryEnum.panel ? <RowButton quiet label={t('定位')} onPress={() => goTo('DeviceAddressScreen')} /> : null
            }
          />
        </ScrollView>
      </PullToRefresh>
    </>
  );
}

const useStyles = makeStyles((_, size) => ({ chips: { height: size(92) }, list: { flexGrow: 1 } }));
