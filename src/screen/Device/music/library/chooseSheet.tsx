import { Sheet } from '#/common/overlay/Sheet';
import { asDialog, show } from '#/common/overlay/show';
import { useHostPages, type HostQuery, type ReadHost } from '#/core/music/useHostAnswer';
import { firstText, type Song } from '#/device/musicInfo';
import { idIn } from '#/device/musicLibrary';
import { useText, type TextKey } from '#/locales/text';
import { getSheetList, setSheetList } from '../sheetLists';
import { SongList } from '../SongList';

type Options = {
  /** The fields of a sheet. */
  id?: string;
  name?: string;
  empty?: TextKey;
  /** False keeps the question open. */
  accepts?: (sheet: Song) => boolean;
};

type Props = Options & { deviceId: string; title: TextKey; question: HostQuery<Song[]> };

/** Asks for one of the sheets that the user has made on a host. Those that were loaded last are there at once. */
export const chooseSheet = (deviceId: string, title: TextKey, question: HostQuery<Song[]>, options: Options = {}) =>
  show<{ id: string | number }>(
    (close) => <Chooser {...options} deviceId={deviceId} title={title} question={question} onAnswer={close} />,
    asDialog,
  ).answer;

function Chooser({
  deviceId,
  title,
  question,
  id = 'id',
  name = 'name',
  empty = 'combined_no_yet_playlist',
  accepts,
  onAnswer,
}: Props & { onAnswer: (sheet: { id: string | number }) => void }) {
  const t = useText();
  async function load(read: ReadHost) {
    const sheets = question.parse(await read(question.request));
    setSheetList(deviceId, sheets);
    return { items: sheets, more: false };
  }
  const pages = useHostPages(deviceId, load, [], { old: question.old, fresh: question.fresh, strict: true });
  const known = !question.fresh && (pages.loading || pages.failed) ? getSheetList(deviceId) : [];
  const rows = (known.length > 0 ? known : pages.items).map((sheet) => ({
    title: firstText(sheet, name),
    onPress: () => accepts?.(sheet) !== false && onAnswer({ id: idIn(sheet, id) ?? '' }),
  }));
  return (
    <Sheet titled name={t(title)} height={600}>
      <SongList compact pages={{ ...pages, items: rows, loading: pages.loading && rows.length === 0 }} emptyText={t(empty)} />
    </Sheet>
  );
}
