import { useHostPages } from '#/core/music/useHostAnswer';
import { entriesIn } from './HopeConfig';
import { PAGE_SIZE, type HopeList } from './lists';

/** The pages of a Hope host's list. */
export const useHopePages = (deviceId: string, { request, read, whole, shows }: HopeList) =>
  useHostPages(
    deviceId,
    async (ask, page) => {
      const answer = await ask(request(page));
      return { items: read(answer), more: !whole && entriesIn(answer) >= PAGE_SIZE };
    },
    [request(1)],
    { shows, strict: true },
  );
