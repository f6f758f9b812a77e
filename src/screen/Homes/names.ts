import { askText } from '#/common/overlay/askText';
import { textNow, type TextKey } from '#/locales/text';

const questions = {
  home: ['family_name', 'combined_modifyhome_name', 'combined_please_enter_home_name'],
  floor: ['楼层名称', 'combined_edit_floorsname', 'please_enter_floor_name'],
  room: ['room_name', 'combined_modifyroom_name', 'please_enter_room_name'],
} satisfies Record<string, [first: TextKey, rename: TextKey, placeholder: TextKey]>;

/** Asks for a name, the first or another, and hands it on unless the user cancels. */
export function askName(of: keyof typeof questions, value: string | undefined, onName: (name: string) => unknown) {
  const [first, rename, placeholder] = questions[of];
  void askText({ title: textNow(value ? rename : first), placeholder: textNow(placeholder), value, required: true }).then(
    (name) => name && onName(name),
  );
}
