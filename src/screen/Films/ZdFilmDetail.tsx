import { useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { NotLoaded } from '#/common/page/NotLoaded';
import { checkTrueOrFalse } from '#/core/format/check';
import { joinWords } from '#/core/format/words';
import { applyWrites } from '#/core/home/control';
import { PlayerLocalApi } from '#/core/lan/filmPlayer';
import { useLoad } from '#/core/loading/useLoad';
import { playCommand } from '#/device/playerPlay';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { PlayerPage, useRoutePlayer } from '../Device/panel/Player/shared/PlayerPage';
import { FilmPage } from './FilmPage';
import { KnownPlayer } from './shared/KnownPlayer';
import { scoreText } from './shared/posters';
import { WatchButton } from './WatchButton';

type FormProps = { player: Partial<DeviceRecord>; ip: string; movieId: string };

/** A title, or a single file, of a player's own library. */
export default function ZdFilmDetail({ params }: { params: ParamsOf<'ZdFilmDetail'> }) {
  const player = useRoutePlayer(params.deviceId);
  const Form = checkTrueOrFalse(params.isVideo) ? VideoFile : Title;
  return (
    <KnownPlayer player={player}>
      <Form player={player} ip={player.properties?.ip ?? ''} movieId={params.movieId} />
    </KnownPlayer>
  );
}

function VideoFile({ player, ip, movieId }: FormProps) {
  const t = useText();
  const { data, loading, reload } = useLoad(() => PlayerLocalApi.getVideoInfo(ip, movieId), [ip, movieId]);
  if (!data) return <Waiting player={player} loading={loading} reload={reload} />;
  const { id, name, uri = '', isBluRay } = data;
  const play = () => applyWrites(player.uuid ?? '', playCommand.poster(id, isBluRay));
  return (
    <FilmPage
      player={player}
      path={uri}
      poster={{ score: '' }}
      title={name}
      facts={[]}
      actions={<WatchButton label={t('watch_now')} onPress={play} />}
    />
  );
}

function Title({ player, ip, movieId }: FormProps) {
  const t = useText();
  const { data, loading, reload } = useLoad(() => PlayerLocalApi.getDetail(ip, movieId), [ip, movieId]);
  const [chosen, setChosen] = useState(0);
  if (!data) return <Waiting player={player} loading={loading} reload={reload} />;
  const { id, name, runTime, aggregation, aggregations: versions = [] } = data.aggregation;
  const version = versions[chosen];
  const namesOf = (people: { name: string }[] = []) => people.map((person) => person.name).join(' ');
  const score = scoreText(data.vote?.weightedVote);
  const play = () => version && applyWrites(player.uuid ?? '', playCommand.poster(version.aggregationId, version.isBluRay));
  return (
    <FilmPage
      player={player}
      path={version?.aggregation?.uri ?? ''}
      poster={{ picture: PlayerLocalApi.getPoster(ip, id), whole: true, score }}
      title={name}
      facts={[namesOf(data.genres), `${t('director')}: ${namesOf(data.directors)}`, `${t('score')}: ${score || t('none_score')}`]}
      actions={<WatchButton label={t('watch_now')} onPress={play} />}
      story={{ length: runTime ? joinWords(runTime, t('min')) : undefined, text: aggregation?.overview, actors: namesOf(data.actors) }}
    >
      {versions.length > 1 ? <Versions count={versions.length} chosen={chosen} onChoose={setChosen} /> : null}
    </FilmPage>
  );
}

function Waiting({ player, ...state }: { player: FormProps['player']; loading: boolean; reload: () => void }) {
  return (
    <PlayerPage player={player}>
      <NotLoaded {...state} />
    </PlayerPage>
  );
}

/** A title's versions, or the episodes of a series. */
function Versions({ count, chosen, onChoose }: { count: number; chosen: number; onChoose: (index: number) => void }) {
  const styles = useStyles();
  const { size } = useTheme();
  return (
    <View role="radiogroup" style={styles.versions}>
      {Array.from({ length: count }, (_, index) => (
        <Press
          key={index}
          role="radio"
          aria-checked={index === chosen}
          hitSlop={size(24)}
          style={[styles.version, index === chosen && styles.chosen]}
          onPress={() => onChoose(index)}
        >
          <Text style={[styles.number, index === chosen && styles.onChosen]}>{index + 1}</Text>
        </Press>
      ))}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  versions: { marginTop: size(40), flexDirection: 'row', flexWrap: 'wrap', gap: size(48) },
  version: {
    width: size(40),
    height: size(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(10),
    backgroundColor: theme.listCard,
  },
  chosen: { backgroundColor: theme.logo },
  number: { fontSize: size(22), fontVariant: ['tabular-nums'], color: theme.text9 },
  onChosen: { fontWeight: '600', color: theme.btnFontColor },
}));
