import { defineColors } from '#/theme/theme';

export const colors = defineColors({ both: { heated: '#FF4A4A', seatDisc: 'rgba(20, 22, 30, 0.72)', unheated: '#BFC7D6' } });
