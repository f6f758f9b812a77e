import type { MovieClip, MoviePart } from '#/service/dodad';
import { toFunKey } from '#/service/funKey';
import type { Poster } from '#/service/player';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { deviceOf, managedHome, pageOf } from '../cloud/things';
import { originalOf } from '../state';
import { amplifierOf, bindAmplifier } from '../films/amplifier';
import { report, reportProgress } from '../device/control';
import { films, filmWith, ON_PLAYERS, partIdOf, partWith, type Film } from '../films/catalogue';

/** What a player has: its own films, those of its cloud, and those that it has played. */
const resources = [films.slice(0, ON_PLAYERS), films.slice(ON_PLAYERS), films.slice(0, 30)];

const posterOf = ({ id, name, poster }: Film): Poster => ({ posterId: String(id), title: name, coverImg: poster });

const postersOf = ({ type, searchKey, pageNo, pageSize }: Record<'type' | 'searchKey' | 'pageNo' | 'pageSize', string>) => {
  const found = (resources[Number(type)] ?? []).filter(({ name }) => name.toLowerCase().includes(searchKey.toLowerCase()));
  return pageOf(found.map(posterOf), pageNo, pageSize);
};

/** The clip catalogue numbers the kinds. */
const clipKinds = { 1: 'variety', 2: 'series', 3: 'film' } as const;
const clipTypeOf = (film: Film) => ({ variety: 1, series: 2, film: 3 })[film.kind];
const clipsOf = (vodTypeId: string) => films.filter(({ kind }) => kind === clipKinds[Number(vodTypeId) as 1 | 2 | 3]);

const clipOf = (film: Film): MovieClip => ({
  clipId: String(film.id),
  name: film.name,
  vodTypeId: clipTypeOf(film),
  imgV2: film.poster,
  scores: film.score ? (film.score / 10).toFixed(1) : '',
  leader: film.actors.join(' '),
  kind: film.genre,
  year: String(film.year),
  area: film.area,
  totalNumber: film.parts,
  playTime: film.parts > 1 ? 'A new part every Friday' : '',
  story: film.story,
});

/** The last but one is a trailer. The last is not for showing. */
function partOf(film: Film, serialNo: number): MoviePart {
  const { name } = partWith(partIdOf(film, serialNo))!;
  const rest = film.parts - serialNo;
  return {
    partId: String(partIdOf(film, serialNo)),
    clipId: String(film.id),
    name,
    imageV: film.poster,
    imageH: film.poster,
    awards: name,
    serialNo,
    releaseTime: `${film.year}-03-${String((serialNo % 28) + 1).padStart(2, '0')} 20:00:00`,
    duration: film.minutes * 60,
    isIntact: film.parts > 1 && rest === 1 ? 3 : 1,
    status: film.parts > 1 && rest === 0 ? 0 : 1,
    vipMark: serialNo % 5 === 4 ? 1 : 0,
  };
}

const textsOf = (all: Film[], read: (film: Film) => string | number) => [...new Set(all.map((film) => String(read(film))))];

export const player: Handlers<'player'> & Handlers<'dodad'> = {
  getPlayerExPageInfo({ deviceId }, { home }) {
    const amplifier = amplifierOf(home, deviceOf(home, deviceId));
    return { showAmp: !!amplifier, ampDeviceId: amplifier?.deviceId };
  },

  bindAmpDevice({ deviceId, ampDeviceId }, context) {
    bindAmplifier(deviceOf(managedHome(context), deviceId), ampDeviceId);
  },

  getPosters: (fields) => postersOf(fields),
  getWDPosters: (fields) => postersOf(fields),

  getPlayerFileDetailDTO({ fileId }) {
    const film = filmWith(fileId) ?? refuse('This file does not exist.', '文件不存在');
    return {
      id: fileId,
      title: film.name,
      fullPath: `/storage/films/${film.name}.mkv`,
      coverImg: film.poster,
      rating: film.score ? (film.score / 10).toFixed(1) : '',
      genre: film.genre,
      director: film.director,
      runTime: film.minutes,
      overview: film.story,
      cast: film.actors.join(' '),
    };
  },

  getMovieClip4Page: ({ page, pageSize, vodTypeId, searchParam, year, kind, area }) =>
    pageOf(
      clipsOf(vodTypeId)
        .filter((film) => film.name.toLowerCase().includes(searchParam.toLowerCase()))
        .filter((film) => (!year || String(film.year) === year) && (!kind || film.genre === kind) && (!area || film.area === area))
        .map(clipOf),
      page,
      pageSize,
    ),

  getClipCondition({ vodTypeId }) {
    const all = clipsOf(vodTypeId);
    return {
      kindConditions: textsOf(all, ({ genre }) => genre),
      yearConditions: textsOf(all, ({ year }) => year)
        .sort()
        .reverse(),
      areaConditions: textsOf(all, ({ area }) => area),
    };
  },

  getMoviePart4Page({ clipId, page, pageSize }) {
    const film = filmWith(clipId);
    return pageOf(film ? Array.from({ length: film.parts }, (_, index) => partOf(film, index + 1)) : [], page, pageSize);
  },

  getMoviePartDetail({ partId }) {
    const { film, serial } = partWith(partId) ?? refuse('This clip does not exist.', '影片不存在');
    return partOf(film, serial);
  },
};

/** Has a device report a function again. */
export const sync: Handlers<'device'> = {
  syncFun({ deviceId, funNo }, context) {
    const home = originalOf(context.home);
    const device = deviceOf(context.home, deviceId);
    if (!device.online) refuse(`${device.name} is offline.`, '设备已离线');
    reportProgress(context, home, device);
    const fun = toFunKey(funNo);
    report(context, home, device, { [fun]: device.values[fun] ?? '' });
  },
};
