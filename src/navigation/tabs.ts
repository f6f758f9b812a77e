/** The screens inside `TabStack`, in the order of the bar. */
export const tabNames = ['Home', 'Room', 'Category', 'Mine'] as const;

export type TabName = (typeof tabNames)[number];

export const isTab = (name: string): name is TabName => tabNames.some((tab) => tab === name);
