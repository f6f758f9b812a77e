import { useText, type TextKey } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { SearchPage } from '../library/SearchPage';
import { folderRows, readNodes, songRows } from './nodes';

/** The host's codes for what is searched for. */
const kinds: [label: TextKey, type: number][] = [
  ['single', 1],
  ['playlist', 4],
  ['singer', 2],
  ['album', 3],
];

export default function Search({ params: { deviceId } }: { params: ParamsOf<'Search'> }) {
  const t = useText();
  return (
    <SearchPage
      deviceId={deviceId}
      tabs={kinds.map(([label, type]) => ({
        label: t(label),
        playsAll: type === 1,
        load: (read, page, key) =>
          readNodes(
            read,
            (range) => ({ funNo: 'cloud_search', key, ...range, type }),
            page,
            type === 1 ? songRows(deviceId) : folderRows(deviceId),
          ),
      }))}
    />
  );
}
