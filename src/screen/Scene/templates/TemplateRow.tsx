import { useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { DeviceIcon, SceneIcon } from '#/common/display/icons';
import { useText } from '#/locales/text';
import type { SceneTemplateTimeItem } from '#/service/ai.types';
import { makeStyles, useTheme } from '#/theme/theme';
import { ItemRow, RowPart } from '../editor/rows/ItemRow';
import { colors } from './colors';
import { DataTag, entriesOf, isAction, isAssignable, isRequired, type Entry, type Row } from './form';
import { scheduleText, valueText } from './texts';

const categoryIcons: Partial<Record<string, string>> = {
  2: 'lock',
  3: 'env',
  4: 'camera',
  5: 'sonos',
  6: 'aircon',
  7: 'floorheat',
  8: 'freshair',
  12: 'horcurtain',
  15: 'switch1',
  16: 'player',
  17: 'energy',
  18: 'security',
};

function iconOf(row: Row, { dataTag, funNo, iconIndex }: Entry) {
  if (dataTag === DataTag.Weather) return <SceneIcon name="scene_weather" />;
  if (isAction(row) && (funNo === 'scene' || dataTag === DataTag.Scene)) return <SceneIcon name={iconIndex || 'currency'} />;
  return <DeviceIcon name={iconIndex || `list_block_${categoryIcons[row.parentCategoryId ?? ''] ?? 'light'}`} />;
}

export type RowActions = { assign: (row: Row) => void; remove: (row: Row, position: number) => void };

/** One trigger, condition or action of a template, with the devices assigned to it. */
export function TemplateRow({ row, section, assign, remove }: RowActions & { row: Row; section: Row[] }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const [expanded, setExpanded] = useState(false);
  const entries = entriesOf(row, section);
  const category = row.categoryName || t('unknown');
  const only = entries.length === 1 ? entries[0]?.entry : undefined;
  const expands = isAssignable(row) && entries.length > 1;
  const isEmpty = isAssignable(row) && entries.length === 0;
  const onPress = isAssignable(row) ? () => assign(row) : undefined;

  return (
    <View>
      <ItemRow
        wide
        name={isEmpty ? `${t('select_device')} (${category})` : only?.name || category}
        nameStyle={isEmpty && styles.unassigned}
        desc={only ? only.desc : row.detail.desc}
        icon={iconOf(row, row.detail)}
        onPress={onPress}
      >
        {expands ? (
          <Press aria-expanded={expanded} style={styles.expand} onPress={() => setExpanded(!expanded)}>
            <Text style={styles.value}>{t(expanded ? 'retract' : 'expand')}</Text>
            <AppIcon name="common_down" size={size(30)} color={theme.listTextRightIcon} style={expanded && styles.turned} />
          </Press>
        ) : (
          <Value text={valueText(t, row.detail, isAction(row))} onPress={onPress} />
        )}
      </ItemRow>
      {(expands && expanded ? entries : []).map(({ entry, position }) => (
        <View key={position} style={styles.entry}>
          <ItemRow
            wide
            name={entry.name || t('unknown')}
            desc={entry.desc}
            icon={iconOf(row, entry)}
            actions={[{ text: t('delete'), type: 'delete', onPress: () => remove(row, position) }]}
          >
            <Value text={valueText(t, entry, isAction(row))} />
          </ItemRow>
        </View>
      ))}
      {isRequired(row) ? (
        <Text numberOfLines={1} style={styles.required}>
          {t('required')}
        </Text>
      ) : null}
    </View>
  );
}

export function TemplateTimeRow({ entry }: { entry: SceneTemplateTimeItem }) {
  const t = useText();
  const { theme, size } = useTheme(colors);
  return (
    <ItemRow wide name={t('定时计划')} icon={<AppIcon name="scene_timing_plan" size={size(60)} color={theme.schedule} />}>
      <Value text={scheduleText(t, entry)} />
    </ItemRow>
  );
}

function Value({ text, onPress }: { text: string; onPress?: () => void }) {
  const styles = useStyles();
  if (!text) return null;
  return (
    <RowPart style={styles.end} onPress={onPress}>
      <Text numberOfLines={2} style={styles.value}>
        {text}
      </Text>
    </RowPart>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  unassigned: { color: theme.unassigned },
  end: { maxWidth: size(280), justifyContent: 'center' },
  value: { textAlign: 'right', fontSize: size(24), color: theme.listTextSub },
  expand: { paddingLeft: size(30), flexDirection: 'row', alignItems: 'center', gap: size(8) },
  turned: { transform: [{ rotate: '180deg' }] },
  entry: { paddingLeft: size(30) },
  // A tab in the corner, because the word is too long for a triangle in most languages.
  required: {
    position: 'absolute',
    left: -size(30),
    paddingHorizontal: size(14),
    overflow: 'hidden',
    borderBottomRightRadius: size(16),
    fontSize: size(20),
    lineHeight: size(28),
    color: theme.musicTabSelectText,
    backgroundColor: theme.musicTabSelectedBg,
    pointerEvents: 'none',
  },
}));
