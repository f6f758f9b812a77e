export const gradient = (css: string) => ({ backgroundImage: css });
