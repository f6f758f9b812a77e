import type { GlyphName } from '#/common/display/AppIcon';
import type { TextKey } from '#/locales/text';

/** What a route was opened with. One that a link opened has texts, whatever its screen expects. */
export type Params = Readonly<Record<string, unknown>>;

/** How a header finds its title. `present` and `nonEmpty` say when the parameter `title` wins over the key. */
export type TitleRule =
  | [rule: 'fixed' | 'spaced' | 'present' | 'nonEmpty', key: TextKey]
  | [rule: 'only']
  | [rule: 'selection', withParams: TextKey, without: TextKey]
  | [rule: 'joined', first: TextKey, second: TextKey]
  | [rule: 'untranslated', text: string];

/** Without `opens` or `press` it calls the screen's `onRight`. */
export type RightButton = {
  /** With a glyph, only a screen reader says it. */
  text: TextKey;
  glyph?: GlyphName;
  size?: number;
  color?: 'headerRight';
  look?: 'pill';
  /** Drawn only while this is set, by the opener or through `useHeader`. */
  when?: string;
  opens?: string;
  /** Which of the route's parameters go along to the route that it opens. */
  hands?: 'all' | string[];
  press?: () => void;
};

export type RouteRow = {
  /** A route without one has no header: its screen draws its own top, or none. */
  title?: TitleRule;
  /** In place of going back; with `text` in place of the back glyph. */
  left?: { text?: TextKey; press: (params: Params) => void };
  right?: RightButton[];
  background?: 'background2';
  /** Slides in from the bottom. */
  vertical?: true;
};
