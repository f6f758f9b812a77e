import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    badge: 'linear-gradient(90deg, #53CBB1, #32A48C)',
    adminButton: '#378AEC',
    editButton: '#FB953F',
    enterTint: '#4AB9A110',
    qrPlate: '#FFFFFF',
    wechatGreen: '#24DB5A',
    momentsRed: '#FA5452',
    momentsOrange: '#FF7612',
    momentsYellow: '#FFC817',
    momentsLime: '#66D020',
    momentsGreen: '#00B13E',
    momentsSky: '#00B1FE',
    momentsBlue: '#5283F0',
    momentsViolet: '#6467F0',
    shareMask: 'rgba(0, 0, 0, 0.4)',
  },
  dark: { kindChip: '#1C1C1C', kindChosen: '#4AB9A11A', wayGlyph: '#A6A8AE' },
  light: { kindChip: '#FFFFFF', kindChosen: '#34B7AC1A', wayGlyph: '#60646E' },
});
