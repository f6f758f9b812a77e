import { askText } from '#/common/overlay/askText';
import { toast } from '#/common/overlay/toast';
import { addSpaceWithEnglish } from '#/locales/language';
import { textNow } from '#/locales/text';

/** Asks for the name of a new sheet, or for another one of the sheet that is called `name`. */
export const askSheetName = (name?: string) =>
  askText({
    title: textNow('combined_value1_playlist', { value1: addSpaceWithEnglish(textNow(name === undefined ? 'add_new' : 'edit')) }),
    value: name,
    placeholder: textNow('enter_playlist_name'),
    okText: textNow('ok1'),
    accepts(text) {
      const isName = text.trim() !== '';
      if (!isName) toast(textNow('enter_playlist_name'));
      return isName;
    },
  });
