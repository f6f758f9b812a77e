/** An iPhone's keyboard writes a curly apostrophe, other keyboards a straight one. */
const plain = (text: string) => text.toLowerCase().replace(/[\u2018\u2019]/g, "'");

/** Whether a name contains what was typed. Phone keyboards begin with a capital and end with a space. */
export const matches = (name: string | null | undefined, search: string) => plain(String(name ?? '')).includes(plain(search.trim()));
