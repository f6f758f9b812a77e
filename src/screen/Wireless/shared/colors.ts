import { defineColors } from '#/theme/theme';

export const colors = defineColors({
  both: {
    signalGood: '#33DC66',
    signalWeak: '#EF4B4B',
    signalRest: '#DDDDDD',
    scannerButton: '#222222',
    scannerButtonLabel: '#EEEEEE',
    progressMask: '#000000CC',
    progressPlate: '#1C1C1C',
    progressDisc: '#FFFFFF33',
    progressText: '#CCCCCC',
    onProgress: '#FFFFFF',
    mainRoleTint: '#4AB9A11A',
    subRole: '#4A90E2',
    subRoleTint: '#4A90E21A',
    upgradeTrack: '#6666661A',
    goodDisc: '#4AB9A11A',
    badDisc: '#F13E341A',
    badMark: '#F13E34',
    kindSwitch: '#5FDBEA',
    kindLight: '#FFDB0F',
    kindCurtain: '#8465FB',
    kindClimate: '#33A2F6',
  },
  dark: {
    signalRestQuiet: '#3A3A3A',
    searchBox: '#1C1C1C',
    kindOther: '#555555',
  },
  light: {
    signalRestQuiet: '#DDDDDD',
    searchBox: '#E7E9EB',
    kindOther: '#CCCCCC',
  },
});
