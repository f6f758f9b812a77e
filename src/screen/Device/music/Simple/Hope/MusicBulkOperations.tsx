import { useState } from 'react';
import { FlatList, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { toggled } from '#/common/input/toggled';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { makeStyles, useTheme } from '#/theme/theme';
import { SelectAll } from '../../../../Pick/records/SelectAll';
import { TickRow } from '../../../../Pick/records/TickRow';
import { useRouteHost } from '../../useRouteHost';
import { useHopeOperations } from './useHopeOperations';

/** Changes several songs of a Hope host at once. */
export default function MusicBulkOperations({ params }: { params: ParamsOf<'MusicBulkOperations'> }) {
  const { deviceId, playListId, showDelete, showAddToPlaylist, showAddToCurrent } = params;
  const t = useText();
  const styles = useStyles();
  useRouteHost(deviceId);
  const { addToPlayList, addToCurrent, deleteSongs } = useHopeOperations(deviceId);
  const [songs, setSongs] = useState(params.data ?? []);
  /** In the order in which they were picked, which is the order in which the host gets them. */
  const [chosen, setChosen] = useState<readonly (string | number)[]>([]);
  const all = songs.length > 0 && chosen.length === songs.length;
  const oneAtATime = useOneAtATime();

  async function remove() {
    if (playListId === undefined || !(await deleteSongs(chosen, playListId))) return;
    setSongs(songs.filter(({ id }) => !chosen.includes(id)));
    setChosen([]);
  }
  const run = (work: () => Promise<unknown>) => (chosen.length === 0 ? toast(t('please_select_song')) : oneAtATime(work));

  return (
    <BasePage showLightBg bottomSafe headerTitle={t('buik_operation')} showEmpty={songs.length === 0}>
      <View style={styles.actions}>
        {showDelete ? <Action label={t('delete')} glyph="common_delete" onPress={() => run(remove)} /> : null}
        {showAddToPlaylist ? (
          <Action label={t('combined_add_to_playlist')} glyph="common_create" onPress={() => run(() => addToPlayList(chosen))} />
        ) : null}
        {showAddToCurrent ? (
          <Action label={t('add_to_current')} glyph="common_create" onPress={() => run(() => addToCurrent(chosen))} />
        ) : null}
      </View>
      <SelectAll ticked={all} count={chosen.length} onPress={() => setChosen(all ? [] : songs.map(({ id }) => id))} />
      <FlatList
        role="list"
        data={songs}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item: { id, name, artist } }) => (
          <TickRow name={name} below={artist} on={chosen.includes(id)} style={styles.row} onPress={() => setChosen(toggled(chosen, id))} />
        )}
      />
    </BasePage>
  );
}

function Action({ label, glyph, onPress }: { label: string; glyph: GlyphName; onPress: () => void }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  return (
    <Press hitSlop={size(12)} style={styles.action} onPress={onPress}>
      <AppIcon name={glyph} size={size(32)} color={theme.textNameColor} />
      <Text numberOfLines={1} style={styles.actionLabel}>
        {label}
      </Text>
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  actions: {
    marginTop: size(20),
    marginBottom: size(40),
    marginHorizontal: size(28),
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: size(26),
  },
  action: {
    height: size(64),
    paddingHorizontal: size(24),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(10),
    borderRadius: size(32),
    backgroundColor: theme.listCard,
  },
  actionLabel: { fontSize: size(26), color: theme.textNameColor },
  row: { height: size(120), paddingHorizontal: size(58) },
}));
