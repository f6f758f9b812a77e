import { useState } from 'react';
import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { NotLoaded } from '#/common/page/NotLoaded';
import { applyWrites } from '#/core/home/control';
import { useLoad } from '#/core/loading/useLoad';
import { playCommand } from '#/device/playerPlay';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import type { MoviePart } from '#/service/dodad';
import { makeStyles, useTheme } from '#/theme/theme';
import { useRoutePlayer } from '../../Device/panel/Player/shared/PlayerPage';
import { FilmPage } from '../FilmPage';
import { PartStrip } from '../shared/Parts';
import { PartSheet } from '../shared/PartSheet';
import { loadParts, showsPictures } from '../shared/clips';
import { lengthOf, shownParts } from '../shared/partFacts';

/** A clip of the catalogue, and its parts, which the player starts at a tap. */
export default function MgTvDetail({ params }: { params: ParamsOf<'MgTvDetail'> }) {
  const { deviceId, clipId, vodTypeId, movieDetail } = params;
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme();
  const player = useRoutePlayer(deviceId);
  const [current, setCurrent] = useState<MoviePart>();
  const [showsAll, showAll] = useState(false);
  const { data, loading, reload } = useLoad(() => loadParts(clipId), [clipId]);
  // A link brings texts only.
  const clip = typeof movieDetail === 'object' ? movieDetail : undefined;
  const { leader, kind, year, area, totalNumber = 0, playTime } = clip ?? {};

  function play(part: MoviePart) {
    setCurrent(part);
    applyWrites(deviceId, playCommand.clip(part));
  }
  const list = {
    parts: shownParts(data?.list),
    currentId: current?.partId,
    byPicture: showsPictures(vodTypeId),
    still: player.online === false,
    onPress: play,
  };

  return (
    <FilmPage
      player={player}
      poster={{ picture: clip?.imgV2 ?? data?.list[0]?.imageV, score: String(clip?.scores ?? '') }}
      title={clip?.name || t('unknown')}
      facts={clip ? [...[leader, kind, year, area].map((fact) => fact || t('unknown')), `${t('全剧 ')}${totalNumber}${t(' 集')}`] : []}
      story={clip && { length: lengthOf(current), text: clip.story }}
    >
      <Press style={styles.head} onPress={() => showAll(true)}>
        <Text style={styles.title}>{t('正片列表')}</Text>
        <Text numberOfLines={1} style={styles.note}>
          {playTime}
        </Text>
        <AppIcon name="common_next" size={size(28)} color={theme.listTextRightIcon} />
      </Press>
      {data ? <PartStrip {...list} /> : <NotLoaded loading={loading} reload={reload} />}
      <PartSheet {...list} visible={showsAll} note={playTime} onClose={() => showAll(false)} />
    </FilmPage>
  );
}

const useStyles = makeStyles((theme, size) => ({
  head: { height: size(88), marginTop: size(30), flexDirection: 'row', alignItems: 'center', gap: size(10) },
  title: { fontSize: size(32), fontWeight: '500', color: theme.textDefault },
  note: { maxWidth: size(270), marginLeft: 'auto', fontSize: size(24), color: theme.text9 },
}));
