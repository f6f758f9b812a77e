/*
 * Shows the work modes of one tab at a time as tiles and hands the pressed mode to the caller. The
 * index of the tab is its only state.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { TabBar } from '#/common/page/TabBar';
import { ovenTabs, type OvenWorkMode } from '#/device/appliance/ovenTables';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { ChoiceTile, TileGrid } from '../../kit/ChoiceTile';

/** The work modes of a steam oven, in their tabs. */
export function OvenModes({ disabled, onChoose }: { disabled?: boolean; onChoose: (mode: OvenWorkMode) => void }) {
  // `disabled` goes to the tiles and not to the tab bar, so the modes can still be looked through.
  const styles = useStyles();
  const t = useText();
  // Names and modes come from the same `ovenTabs`, so one index fits both. An index without a tab
  // would show no tiles.
  const [index, setIndex] = useState(0);
  return (
    <View style={styles.tabs}>
      <TabBar names={ovenTabs.map(({ title }) => t(title))} index={index} onIndex={setIndex} />
      <TileGrid>
        {ovenTabs[index]?.modes.map((mode) => (
          <ChoiceTile
            key={mode.work_mode}
            title={t(mode.name)}
            text={t(mode.content)}
            icon={mode.work_mode}
            disabled={disabled}
            onPress={() => onChoose(mode)}
          />
        ))}
      </TileGrid>
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({ tabs: { width: size(694), maxWidth: '100%', alignSelf: 'center', gap: size(20) } }));
