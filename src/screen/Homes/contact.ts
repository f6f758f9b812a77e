export const isEmail = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text);

/** A mobile number or an e-mail address, exactly as typed. */
export const isContact = (text: string) => /^1[3-9]\d{9}$/.test(text) || isEmail(text);
