import { callerOf, tokenOf } from '../../simulator/caller';

/** Another phone of the same person, without a screen: `await other('favDevice', { ids })`. */
export const otherPhone = async ({ url }: { url: string }) => callerOf(url, { token: await tokenOf(url) });
