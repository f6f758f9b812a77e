import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    inactiveBgColor: 'rgba(74, 185, 161, 0.1)',
    selectBgColor: 'rgba(74, 185, 161, 0.5)',
    onGateway: '#2AD166',
    notOnGateway: '#EF4B4B',
    syncButton: '#378AEC',
    copyButton: '#FB953F',
    noticeKind: '#65C466',
    phoneKind: '#25EA68',
    timeKind: '#54D8BD',
    weatherKind: '#FD9824',
    skillKind: '#317AF7',
    deviceKind: '#3279F5',
    sceneKind: '#5756CD',
    lightKind: '#FFDB0F',
    captureKind: '#79B8FF',
  },
  dark: { durationTitle: '#4AB9A1', liftedRow: '#2E2E34' },
  light: { durationTitle: '#1B7564', liftedRow: '#F0F2F6' },
});
