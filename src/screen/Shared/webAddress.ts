/** Whether a page's message is the address of a picture. */
export const isPictureAddress = (message: string) => /^(https?|ftp):\/\/[^\s/$.?#].\S*$/i.test(message);
