import { useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { TabBar } from '#/common/page/TabBar';
import { programmeText } from '#/device/appliance/dishwasher';
import {
  cleanList,
  dishWasherList,
  singleStorageList,
  type DishWasherProgram,
  type OverlayFunctionValues,
} from '#/device/appliance/dishwasherTables';
import { useText, type TextKey } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { ChoiceTile, TileGrid } from '../../kit/ChoiceTile';

export type ProgrammeTab = { title: TextKey; programmes: readonly DishWasherProgram[]; cloud?: readonly DishWasherProgram[] };

export const washingTab: ProgrammeTab = { title: '洗碗', programmes: dishWasherList.slice(0, 6), cloud: dishWasherList.slice(6) };
export const storageTab: ProgrammeTab = { title: '单存储', programmes: singleStorageList };
export const cleaningTab: ProgrammeTab = { title: '清洁', programmes: cleanList };

type Props = {
  tabs: readonly ProgrammeTab[];
  chosen: string;
  extras: OverlayFunctionValues;
  /** Nothing can be chosen now. */
  disabled?: boolean;
  /** Opens on the tab of the chosen one. */
  atChosen?: boolean;
  onChoose: (programme: DishWasherProgram) => void;
  /** The chosen one's button for its extra functions. */
  onExtras: () => void;
  /** Beside the tabs. */
  end?: ReactNode;
};

/** The programmes of a dishwasher. */
export function ProgrammeTabs({ tabs, chosen, extras, disabled, atChosen, onChoose, onExtras, end }: Props) {
  const styles = useStyles();
  const t = useText();
  const [index, setIndex] = useState(() => {
    const tabOfChosen = tabs.findIndex(({ programmes }) => programmes.some(({ val }) => val === chosen));
    return atChosen ? Math.max(0, tabOfChosen) : 0;
  });
  const tab = tabs[index];

  const tiles = (programmes: readonly DishWasherProgram[]) => (
    <TileGrid name={t('选择模式')}>
      {programmes.map((programme) => (
        <ChoiceTile
          key={programme.val}
          title={t(programme.title)}
          text={programmeText(programme, extras, t)}
          chosen={programme.val === chosen}
          disabled={disabled}
          action={programme.val === chosen ? { label: t('叠加功能'), onPress: onExtras } : undefined}
          onPress={() => onChoose(programme)}
        />
      ))}
    </TileGrid>
  );
  return (
    <View style={styles.tabs}>
      <View style={styles.head}>
        <View style={styles.bar}>
          <TabBar names={tabs.map(({ title }) => t(title))} index={index} onIndex={setIndex} />
        </View>
        {end}
      </View>
      {tab ? tiles(tab.programmes) : null}
      {tab?.cloud ? (
        <>
          <Text role="heading" style={styles.caption}>
            {t('云洗涤')}
          </Text>
          {tiles(tab.cloud)}
        </>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  tabs: { width: size(694), maxWidth: '100%', alignSelf: 'center', gap: size(20) },
  head: { flexDirection: 'row', alignItems: 'center' },
  bar: { flex: 1 },
  caption: { marginTop: size(20), fontSize: size(28), fontWeight: '500', color: theme.titleTextColor },
}));
