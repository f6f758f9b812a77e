import { askText } from '#/common/ask/askText';
import { textNow, type TextKey } from '#/locales/text';

const questions = {
  home: ['combined_modifyhome_name', 'combined_please_enter_home_name'],
  floor: ['combined_edit_floorsname', 'please_enter_floor_name'],
  room: ['combined_modifyroom_name', 'please_enter_room_name'],
} satisfies Record<string, [title: TextKey, placeholder: TextKey]>;

/** Asks for a new name, and hands it on unless the user cancels. */
export function askName(of: keyof typeof questions, value: string | undefined, onName: (name: string) => unknown) {
  const [title, placeholder] = questions[of];
  void askText({ title: textNow(title), placeholder: textNow(placeholder), value, required: true }).then((name) => name && onName(name));
}
