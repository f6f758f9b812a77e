/** Links come from anybody: `file:` would show the app's own files, `javascript:` run in its name. */
export const isPageAddress = (url: unknown): url is string => typeof url === 'string' && /^https?:\/\/[^\s/]/i.test(url);

/** Whether a page's message is the address of a picture. */
export const isPictureAddress = (message: string) => /^(https?|ftp):\/\/[^\s/$.?#].\S*$/i.test(message);
