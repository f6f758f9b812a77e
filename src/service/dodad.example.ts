import type { Examples } from './example';

export const dodad: Examples<'dodad'> = {
  getMovieClip4Page: { list: [{ clipId: '1', name: 'The Long Coast' }], total: 1 },
  getClipCondition: { kindConditions: ['Drama', 'Nature'], yearConditions: ['2025', '2024'], areaConditions: ['Asia', 'Europe'] },
  getMoviePart4Page: { list: [{ clipId: '1', partId: '11', name: 'Low Tide', serialNo: 1, isIntact: 1, status: 1 }], total: 1 },
};
