/** Whether a name contains what was typed. Phone keyboards begin with a capital and end with a space. */
export const matches = (name: string | null | undefined, search: string) =>
  String(name ?? '')
    .toLowerCase()
    .includes(search.trim().toLowerCase());
