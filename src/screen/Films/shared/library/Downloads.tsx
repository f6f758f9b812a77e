import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { toast } from '#/common/overlay/toast';
import { TabBar } from '#/common/page/TabBar';
import { useLoad } from '#/core/loading/useLoad';
import { useText, type TextKey } from '#/locales/text';
import { useIsActive } from '#/platform/useIsActive';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';
import { MovieInfoApi, type DownloadTask } from '../movieInfo';
import { openMovie, serialOf } from '../movies';
import { fetchedText, sizeText, speedText } from './amounts';
import { FilmRow } from './FilmRow';
import { deleteFilm } from './Kept';
import { LoadedRows } from './LoadedRows';

type Props = { player: Partial<DeviceRecord> };

const PAUSE = 2000;

/** What the player is fetching, asked for again while somebody looks. A failed question keeps the last answer. */
function useTasks(sn: string) {
  const load = useLoad((options) => MovieInfoApi.ewatchDownList({ sn }, options), [sn], { shows: 'films' });
  const inFront = useIsFocused();
  const active = useIsActive();
  const seen = inFront && active;
  const { loading, reload } = load;
  useEffect(() => {
    if (!seen || loading) return;
    const timer = setTimeout(reload, PAUSE);
    return () => clearTimeout(timer);
  });
  return load;
}

export function Downloads({ player }: Props) {
  const t = useText();
  const [index, setIndex] = useState(0);
  return (
    <>
      <TabBar spread names={[t('downloading'), t('download_completed')]} index={index} onIndex={setIndex} />
      {index === 0 ? <Unfinished player={player} /> : <Finished player={player} />}
    </>
  );
}

function Unfinished({ player }: Props) {
  const sn = serialOf(player);
  const load = useTasks(sn);
  return (
    <LoadedRows
      load={load}
      idOf={({ id }) => String(id)}
      row={(task) => (
        <FilmRow
          film={task}
          lines={[speedText(task.speed)]}
          end={<TaskKey sn={sn} task={task} />}
          onPress={() => openMovie(player, task.id)}
          onDelete={() => void deleteFilm(MovieInfoApi.deleteEwatchDown, sn, task.hash)}
        >
          <Progress task={task} />
        </FilmRow>
      )}
    />
  );
}

function Progress({ task }: { task: DownloadTask }) {
  const styles = useStyles();
  const { progress = 0 } = task;
  return (
    <>
      <View role="progressbar" aria-valuenow={Math.floor(progress / 10)} aria-valuemin={0} aria-valuemax={100} style={styles.track}>
        <View style={[styles.done, { width: `${Math.min(100, progress / 10)}%` }]} />
      </View>
      <Text style={styles.size}>{fetchedText(task)}</Text>
    </>
  );
}

/** By the state of a download: what stands at its end, and what a tap there does. */
const states: Partial<Record<number, { label?: TextKey; look?: 'failed' | 'waiting'; does?: 'resumeDown' | 'pauseDown' }>> = {
  [-1]: { label: 'download_failed', look: 'failed' },
  0: { label: 'Continue', does: 'resumeDown' },
  1: { does: 'pauseDown' },
  2: { label: 'waiting', look: 'waiting', does: 'pauseDown' },
};

function TaskKey({ sn, task: { hash = '', state, progress = 0 } }: { sn: string; task: DownloadTask }) {
  const t = useText();
  const styles = useStyles();
  const { label, look, does } = states[state ?? NaN] ?? {};
  async function act() {
    if (does && (await MovieInfoApi[does]({ sn, hash }))) toast(t('operation_success'));
  }
  return (
    <Press disabled={!does} hitSlop={24} onPress={() => void act()}>
      <Text style={[styles.state, look && styles[look]]}>{label ? t(label) : state === 1 ? `${progress / 10}%` : ''}</Text>
    </Press>
  );
}

function Finished({ player }: Props) {
  const t = useText();
  const styles = useStyles();
  const sn = serialOf(player);
  const load = useLoad(() => MovieInfoApi.downFinishList({ sn }), [sn]);
  return (
    <LoadedRows
      load={load}
      idOf={({ id }) => String(id)}
      row={(film) => (
        <FilmRow
          film={film}
          lines={[sizeText(film.fileSize), film.updateTime]}
          end={<Text style={styles.state}>{t('completed')}</Text>}
          onPress={() => openMovie(player, film.id)}
        />
      )}
    />
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  track: { height: size(8), overflow: 'hidden', borderRadius: size(4), backgroundColor: theme.sliderBgColor },
  done: { height: '100%', backgroundColor: theme.logo },
  size: { fontSize: size(22), fontVariant: ['tabular-nums'], color: theme.text9 },
  state: { maxWidth: size(200), textAlign: 'right', fontSize: size(24), fontVariant: ['tabular-nums'], color: theme.text9 },
  failed: { color: theme.refuseTextColor },
  waiting: { color: theme.amberText },
}));
