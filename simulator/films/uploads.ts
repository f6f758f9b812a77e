// What players upload when the service asks them for a long answer.
import { films } from './catalogue';

export const apps = ['Film Box', 'Garden Radio', 'Weather Wall', 'Photo Frame', 'Karaoke Night'].map((appName, index) => ({
  packeName: `home.demo.app${index + 1}`,
  appName,
  http: films[index]!.poster,
}));

/** By folder. One is empty. */
const folders = {
  Lobby: ['welcome.mp4', 'opening hours.png', 'map of the house.png'],
  Exhibition: ['north wing.mp4', 'south wing.mp4'],
  Drafts: [],
};

type Request = Record<string, unknown>;

/** By page type. Other devices answer with music. */
export const playerUploads: Partial<Record<string, (request: Request) => object | undefined>> = {
  wdplayer: ({ type }) => (type === '4' ? apps : undefined),
  teli_player: ({ directory }) => (directory === 1 ? folders : undefined),
};
