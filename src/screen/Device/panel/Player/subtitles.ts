import { choose } from '#/common/overlay/choose';
import { checkParseJson } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { getCurFunVal } from '#/core/home/values';
import { flag, list, record, text, textOrNumber } from '#/core/request/readers';
import { textNow } from '#/locales/text';

const readSubtitles = list(record({ index: textOrNumber, text, selected: flag }, 'index'));

/** Offers the subtitles that the player has. */
export async function chooseSubtitle(deviceId: string) {
  const subtitles = readSubtitles(checkParseJson<unknown>(getCurFunVal(deviceId, 'swithsublist'))) ?? [];
  const options = subtitles.map(({ index, text: label = '' }) => ({ label, value: index }));
  const current = subtitles.find(({ selected }) => selected)?.index ?? '';
  const value = await choose(textNow('combined_captions_select'), options, { titled: true, current });
  // The player answers with the list. Until then the old one stays.
  if (value !== undefined) applyWrites(deviceId, [{ funNo: 'swithsublist', value, sendOnly: true }]);
}
