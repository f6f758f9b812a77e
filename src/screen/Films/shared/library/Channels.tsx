import { FlashList } from '@shopify/flash-list';
import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useLoad } from '#/core/loading/useLoad';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { FilmShelf } from '../FilmShelf';
import { MovieInfoApi, type MovieChannel } from '../movieInfo';
import { openMovie, serialOf } from '../movies';

/** The films of one place, in channels. `range`: 1 the cloud, 2 the player. */
export function Channels({ player, range }: { player: Partial<DeviceRecord>; range: 1 | 2 }) {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme();
  const sn = serialOf(player);
  const { data, loading, reload } = useLoad(() => MovieInfoApi.chanList({ range, sn }), [range, sn]);
  if (!data) return <NotLoaded loading={loading} reload={reload} />;

  const showAll = ({ id, name }: MovieChannel) =>
    goTo('VideoChannel', { deviceId: player.uuid ?? '', chanId: String(id), range, title: name });
  return (
    <FlashList
      data={data.items}
      keyExtractor={({ id }) => String(id)}
      showsVerticalScrollIndicator={false}
      renderItem={({ item }) => (
        <>
          <Press role="link" aria-label={`${item.name}, ${t('more')}`} style={styles.head} onPress={() => showAll(item)}>
            <Text numberOfLines={1} style={styles.name}>
              {item.name}
            </Text>
            <Text style={styles.more}>{t('more')}</Text>
            <AppIcon name="common_next" size={size(28)} color={theme.listTextRightIcon} />
          </Press>
          <FilmShelf key={item.id} films={item.chanMovieList ?? []} onPress={({ id }) => openMovie(player, id)} />
        </>
      )}
    />
  );
}

const useStyles = makeStyles((theme, size) => ({
  head: { height: size(88), paddingHorizontal: size(28), flexDirection: 'row', alignItems: 'center', gap: size(8) },
  name: { flex: 1, fontSize: size(32), fontWeight: '500', color: theme.textDefault },
  more: { fontSize: size(26), color: theme.text9 },
}));
