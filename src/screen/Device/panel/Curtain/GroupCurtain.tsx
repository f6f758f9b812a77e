import { useState } from 'react';
import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { applyWrites } from '#/core/home/control';
import { useFun } from '#/core/home/useFun';
import { moveWrites } from '#/device/curtain';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { MoveButtons, type MoveGlyphs } from '../kit/MoveButtons';
import { Fold, PanelColumn } from '../kit/PanelColumn';
import { StagePicture } from '../kit/StagePicture';
import { useCards } from './cards';
import { colors } from './colors';

const all = { key: 'all', label: 'all', picture: 'curtain', plan: 'all' } as const;

/** `key` is the property of the group that holds the id of that side's curtain. */
const sides = [
  { key: 'left_cid', label: 'side_left', picture: 'left_curtain', plan: 'left' },
  { key: 'front_cid', label: 'side_front', picture: 'front_curtain', plan: 'top' },
  { key: 'right_cid', label: 'side_right', picture: 'right_curtain', plan: 'right' },
  { key: 'rear_cid', label: 'side_rear', picture: 'rear_curtain', plan: 'bottom' },
] as const;

// prettier-ignore
const glyphs = {
  all: [['open', 'group_curtain_up'], ['pause', 'group_curtain_pause'], ['close', 'group_curtain_close']],
  side: [['open', 'window_up'], ['pause', 'window_pause'], ['close', 'window_down']],
} satisfies Record<string, MoveGlyphs>;

/** Up to four curtains around one space, moved together or one side at a time. */
export default function GroupCurtain() {
  const styles = useStyles();
  const cards = useCards();
  const { theme, scheme } = useTheme(colors);
  const t = useText();
  const { uuid: groupId, properties } = usePageDevice();
  const [chosen, choose] = useState<string>(all.key);
  const tabs = [all, ...sides.filter(({ key }) => properties?.[key])];
  const tab = tabs.find(({ key }) => key === chosen) ?? all;
  const uuid = (tab !== all && properties?.[tab.key]) || groupId;
  const status = useFun({ uuid }, 'status');
  return (
    <PanelColumn>
      <StagePicture name={`panel/curtain-group/${tab.picture}`} width={540} height={480} style={styles.picture} />
      <Fold />
      <View role="tablist" style={[cards.card, styles.tabs]}>
        {tabs.map((each) => {
          const selected = each === tab;
          return (
            <Press
              key={each.key}
              role="tab"
              aria-label={t(each.label)}
              aria-selected={selected}
              style={[styles.tab, selected && styles.selected]}
              onPress={() => choose(each.key)}
            >
              <CommonImage
                name={`panel/curtain-group/${each.plan}_${selected || scheme === 'dark' ? 'selected' : 'white'}`}
                style={styles.plan}
              />
            </Press>
          );
        })}
      </View>
      <MoveButtons
        glyphs={tab === all ? glyphs.all : glyphs.side}
        look={{ diameter: 80, glyphSize: tab === all ? 60 : 48, fill: theme.curtainDisc, ink: theme.groupInk }}
        highlight={{ status: status.value, fill: theme.logo, ink: theme.white }}
        style={[cards.card, cards.buttons]}
        onMove={(move) => applyWrites(uuid, moveWrites(move))}
      />
    </PanelColumn>
  );
}

const useStyles = makeStyles((theme, size) => ({
  picture: { marginTop: size(20), marginBottom: size(40) },
  tabs: { height: size(100), flexDirection: 'row', borderRadius: size(20) },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: size(20) },
  selected: { backgroundColor: theme.logo },
  plan: { width: size(60), height: size(60) },
}));
