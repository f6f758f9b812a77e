import { defineColors } from '#/theme/theme';

export const colors = defineColors({ both: { somebody: '#34E9C2' }, dark: { nobody: '#879B96' }, light: { nobody: '#92A6A3' } });
