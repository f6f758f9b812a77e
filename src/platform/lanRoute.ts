/** A phone reaches a device on the home network at the device's own address. */
export const lanRoute = (url: string) => url;
