import { defineColors, useTheme } from '#/theme/theme';
import type { Tint } from '../kit/PanelSheet';

export const colors = defineColors({
  both: {
    glass: 'rgba(255, 255, 255, 0.1)',
    halfWhite: 'rgba(255, 255, 255, 0.5)',
    litDisc: 'rgba(255, 255, 255, 0.2)',
    brightMint: '#00FFC8',
    badgeInk: '#FFECC6',
    faultInk: '#CD2F2F',
    coolingState: '#0096FF',
    heatingState: '#FCC844',
    restingState: '#999999',
    aiModeName: '#CCCCCC',
    messageCard: '#2E334E',
    messageRim: '#979797',
    coldMark: '#47D0FC',
    warmMark: '#FC8347',
    frostCard: '#FEE2D4',
    frostInk: '#B84003',
  },
  dark: {
    screenShare: '#00FFC8',
    sheetCaption: '#FFFFFF',
    readingPill: '#FFFFFF',
    readingPillInk: '#333333',
    mistDisc: '#333333',
    mistGlyph: '#999999',
  },
  light: {
    screenShare: '#1B7564',
    sheetCaption: '#666666',
    readingPill: '#4AB9A1',
    readingPillInk: '#101010',
    mistDisc: '#F4F4F4',
    mistGlyph: '#666666',
  },
});

const sheetTints = {
  green: ['#244C48', '#0E3D37'],
  blue: ['#24324C', '#102341'],
  orange: ['#694725', '#462B13'],
  violet: ['#352C4E', '#1A1827'],
  teal: ['#1B5960', '#0A353F'],
} satisfies Record<string, Tint>;

export type TintName = keyof typeof sheetTints;

/** The colour of a panel's sheets in the dark theme. In the light one they are white. */
export const useSheetTint = (name: TintName): Tint | undefined => (useTheme().scheme === 'dark' ? sheetTints[name] : undefined);

const page = (top: string, foot: string) => ({ color: { dark: [top, foot], light: [top, foot] } }) as const;

/** The page and the glyph's colour of an AI mode, the same in both themes. */
export const aiLooks = {
  cool: { background: page('#232F5B', '#121333'), accent: '#2DCCFF' },
  eco: { background: page('#3E585D', '#122733'), accent: '#00FFC8' },
  sleep: { background: page('#42235B', '#1E1233'), accent: '#EFA9FF' },
  warm: { background: page('#5D493E', '#23130B'), accent: '#FFB650' },
  other: { background: page('#5D493E', '#23130B'), accent: '#EFA9FF' },
};

/** The time axis of an AI mode's curve, and the temperature that a tap shows. */
export const curveColors: Partial<Record<string, { axis: string; picked: string }>> = {
  auto: { axis: '#32DAFF', picked: '#4C6AA7' },
  eco: { axis: '#3FC36F', picked: '#3E8F58' },
  sleep: { axis: '#9B3DDC', picked: '#7A3E8F' },
  comfort: { axis: '#AC4D19', picked: '#8F623E' },
};
