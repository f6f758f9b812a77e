import type { RoomCategoryFilter } from '../rooms/filter';

/** Chooses the rows' icons and the picture of an empty list. */
export const RowKind = { device: 1, scene: 2, skill: 4, playerButton: 5, widget: 6 } as const;

/** What a list reads of its owner's records. It never writes into them. */
export type PickRow = {
  uuid: string;
  name?: string;
  /** The second line: as a rule the room. */
  desc?: string;
  iconIndex?: string | number;
  /** Ticked at the start. */
  selected?: boolean;
  /** Can't be ticked, and never counts as chosen. */
  disabled?: boolean;
  tagText?: string;
  /** "danger" or "warning"; any other is mint. */
  tagType?: string;
  /** Among widget items, "scene" marks a scene. */
  widgetItemType?: string;
  /** Either names its room. */
  structId?: string;
  roomId?: string;
  categoryId?: string;
};

export type LoadRows<Row = PickRow> = (filter: RoomCategoryFilter) => Promise<readonly Row[]>;

/** The ticked rows in the list's order, the ids in the order of ticking, and those that were ticked at the start. */
export type PickChoice<Row = PickRow> = { rows: Row[]; ids: string[]; opened: string[] };

/** Called at the start and at each pull. Only with `reloadOnFilter` is it told of a filter. */
export type RowSource<Row = PickRow> = { fetchAllData: LoadRows<Row> };

export type PickLook = {
  /** A `RowKind`; devices unless told. */
  type?: number;
  singleSelect?: boolean;
  showAllSelect?: boolean;
  /** Ticked at the start. Those that no row has are handed back, too. */
  selectedValue?: readonly string[];
  /** Always ticked. */
  lockDeviceId?: string;
  nullText?: string;
  hideSearch?: boolean;
  placeholderText?: string;
  showFilter?: boolean;
  /** The home whose rooms the filter offers, if it isn't the current one. */
  homeId?: string;
  notshowRoom?: boolean;
  notshowCategory?: boolean;
  /** The filter offers only the categories that an intercom host serves. */
  isAkuvox?: boolean;
  /** The service narrows the list by room and category, not the screen. */
  reloadOnFilter?: boolean;
  title?: string;
};

export type PickOptions<Row extends PickRow = PickRow> = PickLook &
  RowSource<Row> & {
    /** For what may fail: when it rejects the screen says why and stays, see `failure.ts`. */
    save?: (rows: Row[], ids: string[], opened: string[]) => unknown;
  };
