import type { Examples } from './example';

export const cloudAuth: Examples<'cloudAuth'> = {
  getCloudAuthListDTO: {
    showSonos: true,
    showOrvibo: true,
    showYs: true,
    showAqara: true,
    showTuYa: true,
    showAkuvox: true,
    showYhj: true,
    showTesla: true,
    authList: [],
  },
};
