export const screens = { Gallery: () => import('./Gallery') };
