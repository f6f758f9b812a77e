import type { PhoneSystem } from '../../../tools/phones';
import type { Hardware } from './hardware';
import type { View } from './views';

/** What is typed takes the place of what stands between `start` and `end`. `drawn` is the text that the app drew last. */
type Field = { text: string; start: number; end: number; changes: number; drawn: string; isComposing: boolean };

const isField = ({ type }: View) => type.includes('TextInput');

/** The native text fields, each with a text of its own, and the keyboard of the one that has the focus. */
export function createKeyboard(
  os: PhoneSystem,
  hardware: Hardware,
  send: (view: View, name: string, event: object) => void,
  emit: (name: string, event: object) => void,
) {
  const fields = new Map<number, Field>();
  const moves: ('up' | 'down')[] = [];
  let focused: View | undefined;
  let isUp = false;

  function fieldOf({ tag, props: { text = '' } }: View) {
    const field = fields.get(tag) ?? { text, start: text.length, end: text.length, changes: 0, drawn: text, isComposing: false };
    fields.set(tag, field);
    return field;
  }

  /** Where the keyboard begins, or the window ends. */
  function edge() {
    const { width, height } = hardware.screen.window;
    return isUp ? height - (height > width ? 312 : 200) : height;
  }

  function announce(stage: 'Will' | 'Did') {
    const { width, height } = hardware.screen.window;
    const endCoordinates = { screenX: 0, screenY: edge(), width, height: height - edge() };
    emit(`keyboard${stage}${isUp ? 'Show' : 'Hide'}`, { endCoordinates, duration: os === 'ios' ? 250 : 0, easing: 'keyboard' });
  }

  /** Android tells only of a keyboard that has moved. An iPhone tells of it before the fields, whose events wait until it is idle. */
  function move(up: boolean, tellFields = () => {}) {
    const moved = isUp !== up;
    isUp = up;
    if (moved) moves.push(up ? 'up' : 'down');
    if (moved && os === 'ios') announce('Will');
    tellFields();
    if (moved) announce('Did');
  }

  function focus(next?: View) {
    const last = focused;
    focused = next;
    move(Boolean(next), () => {
      if (last?.tag === next?.tag) return;
      if (last) send(last, 'topBlur', {});
      if (next) send(next, 'topFocus', {});
    });
  }

  const select = (field: Field, start: number, end: number) => void Object.assign(field, { start, end });

  /** The app sets the text, which ends a word that is being composed. */
  function put(field: Field, text: string) {
    if (field.text === text) return;
    Object.assign(field, { text, isComposing: false });
    select(field, text.length, text.length);
  }

  function insert(view: View, typed: string) {
    const field = fieldOf(view);
    const before = field.text.slice(0, field.start);
    const after = field.text.slice(field.end);
    const room = Number(view.props.maxLength ?? Infinity) - before.length - after.length;
    const start = before + typed.slice(0, Math.max(0, room));
    field.text = start + after;
    select(field, start.length, start.length);
    send(view, 'topChange', { text: field.text, eventCount: ++field.changes });
  }

  return {
    /** Brings the fields up to what the app has drawn. */
    follow(views: View[]) {
      for (const view of views.filter(isField)) {
        const { text = '', mostRecentEventCount, autoFocus, selectTextOnFocus } = view.props;
        const isNew = !fields.has(view.tag);
        const field = fieldOf(view);
        // Otherwise the app hasn't heard yet of what was typed last.
        if (text !== field.drawn && mostRecentEventCount === field.changes) put(field, text);
        field.drawn = text;
        if (!isNew || !autoFocus) continue;
        focus(view);
        if (os === 'android' && selectTextOnFocus) select(field, 0, text.length);
      }
      if (focused && !views.some(({ tag }) => tag === focused?.tag)) focus();
    },
    /** The app tells a view to do something. */
    command(view: View, name: string, [changes, text, start, end]: [number, string | null, number, number]) {
      if (!isField(view)) return;
      const field = fieldOf(view);
      if (name === 'focus') {
        focus(view);
        if (view.props.selectTextOnFocus) select(field, 0, field.text.length);
      } else if (name === 'blur') {
        if (focused?.tag === view.tag) focus();
        // Android hides the keyboard whichever field has it.
        else if (os === 'android') move(false);
      } else if (name === 'setTextAndSelection' && changes === field.changes) {
        if (text !== null) put(field, text);
        if (start >= 0) select(field, start, end);
      }
    },

    edge,
    moves,
    textIn: (view: View) => fieldOf(view).text,
    /** Types at the caret, or over what is selected. Who hasn't come to the field yet taps it first. */
    type(view: View, text: string) {
      focus(view);
      insert(view, text);
    },
    /** Composes a word of letters, as a Chinese keyboard does. The letters stay if the app sets the text meanwhile. */
    async compose(view: View, letters: string, word: string, pause: () => Promise<unknown>) {
      focus(view);
      const field = fieldOf(view);
      const begin = field.start;
      field.isComposing = true;
      for (const letter of letters) {
        insert(view, letter);
        await pause();
      }
      if (!field.isComposing) return;
      select(field, begin, field.end);
      insert(view, word);
    },
    /** Presses the return key. An iPhone's keyboard may correct the last word with it. */
    pressReturn(view: View, correction?: string) {
      if (correction) insert(view, correction);
      send(view, 'topSubmitEditing', { text: fieldOf(view).text });
      if (view.props.submitBehavior === 'blurAndSubmit') focus();
    },
    /** By a key of the keyboard, or Android's back key, which leaves the focus where it is. */
    hide: () => (os === 'android' ? move(false) : focus()),
  };
}
