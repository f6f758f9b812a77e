import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    badge: 'linear-gradient(90deg, #53CBB1, #32A48C)',
    adminKey: '#3078CE',
    editKey: '#FB953F',
    pending: '#F47120',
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
    bannerShadow: 'rgba(16, 24, 48, 0.55)',
  },
  dark: { mintText: '#4AB9A1', kindChip: '#1C1C1C', kindChosen: '#4AB9A11A', kindText: '#34B7AC', wayGlyph: '#A6A8AE' },
  light: { mintText: '#1B7564', kindChip: '#FFFFFF', kindChosen: '#34B7AC1A', kindText: '#34B7AC', wayGlyph: '#60646E' },
});
