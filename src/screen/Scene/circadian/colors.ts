import { defineColors } from '#/theme/theme';

export const colors = defineColors({ both: { guide: '#D8D8D8', failedTrack: '#ED4239', ringShadow: '0 0 4px rgba(0, 0, 0, 0.45)' } });
