import { useHostPages } from '#/core/music/useHostAsk';
import { PAGE_SIZE, type HopeList } from './lists';

/** The pages of a Hope host's list. */
export const useHopePages = (deviceId: string, { request, read, whole, on }: HopeList) =>
  useHostPages(
    deviceId,
    async (ask, page) => {
      const items = read(await ask(request(page)));
      return { items, more: !whole && items.length >= PAGE_SIZE };
    },
    [request(1)],
    { on },
  );
