import { isOn, membersOf } from '../device/behaviour';
import { fileInfo, libraryPage, titleDetail } from '../films/library';
import { posterOf } from '../films/poster';
import { hasQuirk } from '../quirks';
import type { LanDevice } from '.';
import { withStatus } from './response';

/** It goes on naming its last title when it has been switched off: only its status tells. */
export const player: LanDevice = {
  port: 9529,
  paths: {
    '/VideoPlay/getPlayStatus'({ values }) {
      const { title } = membersOf(values.playinfo);
      return title && isOn(values.switch) ? { status: 200, video: { title } } : { status: 804 };
    },
    '/Poster/v2/getAggregations': (_, { query: { start, count, type } }, { simulation }) =>
      libraryPage(type, Number(start), Number(count), hasQuirk(simulation, 'bareFirstPage') ? Number(count) : 0),
    '/Poster/v2/getDetail': (_, { query: { id } }) => titleDetail(id),
    '/Poster/v2/getVideoInfo': (_, { query: { id } }) => fileInfo(id),
    '/Poster/v2/getPoster': (_, { query: { id } }) => posterOf(Number(id)) ?? withStatus(404),
  },
};
