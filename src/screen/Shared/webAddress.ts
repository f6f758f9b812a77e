/** Who a page comes from, as a browser would read it: what stands before an "@" is only a name. */
export const siteOf = (url: string) => /^https?:\/+(?:[^/\\?#]*@)?([^/\\?#@]*)/i.exec(url)?.[1]?.toLowerCase() ?? '';

/** Whether a page's message is the address of a picture. */
export const isPictureAddress = (message: string) => /^(https?|ftp):\/\/[^\s/$.?#].\S*$/i.test(message);
