// The main folder of a Yodar host's library, as the areas and cards of its panel. Hosts with one channel name their folders differently.
import type { GlyphName } from '#/common/display/AppIcon';
import { firstText, type Song } from '#/device/musicInfo';
import { idIn } from '#/device/musicLibrary';
import type { TextKey } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { YodarList } from '../library/families/yodar';

type Open = (folder: { deviceId: string; id?: string | number; title: string }, picUrl: string) => void;

type Area = {
  glyph: GlyphName;
  label: TextKey;
  /** What it is called on a host with one channel, and what it opens there, where that differs. */
  service?: { label: TextKey; open: Open };
  urls: string[];
  open: Open;
};

const openFavourites: Open = (folder, picUrl) => goTo('SongPage', { ...folder, picUrl, type: YodarList.library, picFlag: false });

const FAVOURITES = ['/COLLECT_QQ', '/GetCollectSongs_qq', '/.GetCollectSongs_qq'];

const areas: Area[] = [
  {
    glyph: 'music_newsong',
    label: 'new_song',
    service: { label: 'collect', open: openFavourites },
    urls: ['/.cloud/new/', ...FAVOURITES],
    open: (folder) => goTo('NewSong', folder),
  },
  {
    glyph: 'music_rank',
    label: 'rank',
    urls: ['/.cloud/topList/', '/GetTopList_qq', '/TOP_QQ'],
    open: (folder) => goTo('SheetPage', folder),
  },
  {
    glyph: 'music_singer',
    label: 'singer',
    urls: ['/.cloud/signer/', '/GetSinger_qq', '/SINGER_QQ'],
    open: (folder) => goTo('Singer', folder),
  },
  {
    glyph: 'music_playlist',
    label: 'playlist',
    urls: ['/.cloud/songList/', '/GetDissTag_qq', '/DISSTAG_QQ'],
    open: ({ deviceId, id }) => goTo('CategorySheet', { deviceId, id }),
  },
  {
    glyph: 'music_audio',
    label: 'radio1',
    urls: ['/.cloud/radio/', '/GetRadio_qq', '/RADIO_QQ'],
    open: (folder) => goTo('Singer', { ...folder, type: 1 }),
  },
];

const url = (folder: Song) => firstText(folder, 'url');

/** They can be pressed before the host has named its folders, but then have no id to hand on. */
export const areasOf = (deviceId: string, isService: boolean, folders: readonly Song[], t: (key: TextKey) => string) =>
  areas.map(({ glyph, label, service, urls, open }) => {
    const match = folders.find((folder) => urls.includes(url(folder))) ?? {};
    const usesService = service && (FAVOURITES.includes(url(match)) || (isService && !url(match)));
    const title = firstText(match, 'name') || t(usesService ? service.label : label);
    return {
      glyph,
      label: title,
      open: () => (usesService ? service.open : open)({ deviceId, id: idIn(match, 'id'), title }, firstText(match, 'picUrl')),
    };
  });

type Card = { label: TextKey; isRecommand: boolean; plain: RegExp; service?: RegExp };

const cards: Card[] = [
  { label: 'recommend', isRecommand: true, plain: /cloud\/recommend\//, service: /^\/Recommand_qq$|^\/RECOMMAND_QQ$/ },
  { label: 'LIST', isRecommand: false, plain: /cloud\/topList\//, service: /^\/GetTopList_qq$|^\/TOP_QQ$/ },
  { label: 'audition', isRecommand: false, plain: /cloud\/free\// },
];

/** Each with the id of its folder, once that is known. */
export const cardsOf = (isService: boolean, folders: readonly Song[]) =>
  cards.flatMap(({ label, isRecommand, plain, service }) => {
    const pattern = isService ? service : plain;
    const match = folders.filter((folder) => pattern?.test(url(folder))).at(-1);
    return pattern ? [{ label, isRecommand, id: match && idIn(match, 'id') }] : [];
  });
