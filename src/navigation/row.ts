import type { GlyphName } from '#/common/display/AppIcon';
import type { TextKey } from '#/locales/text';
import type { RouteName } from './routeTypes';

/** What a route was opened with. One that a link opened has texts, whatever its screen expects. */
export type Params = Readonly<Record<string, unknown>>;

export type NoParams = Record<string, never>;

/** `tabs` is the tab bar, `login` the stack while nobody is signed in, `config` that of the second window. */
export type StackName = 'main' | 'tabs' | 'login' | 'config';

/** The job of the second window that a button ends. */
export type WindowKind = 'widget' | 'settings';

/** How a header finds its title. `present` and `nonEmpty` say when the parameter `title` wins over the key. */
export type TitleRule =
  | [rule: 'fixed' | 'spaced' | 'present' | 'nonEmpty', key: TextKey]
  | [rule: 'only']
  | [rule: 'byParam', param: string, withIt: TextKey, without: TextKey]
  | [rule: 'joined', first: TextKey, second: TextKey]
  | [rule: 'untranslated', text: string];

/** Without `opens` or `closes` it calls the screen's `onRight`. */
export type RightButton = {
  /** With a glyph, only a screen reader says it. */
  text: TextKey;
  glyph?: GlyphName;
  size?: number;
  color?: 'headerRight';
  /** On a coloured pill. */
  pill?: true;
  /** Drawn only while this is set, by the opener or through `useHeader`. */
  when?: string;
  opens?: RouteName;
  /** Which of the route's parameters go along to the route that it opens. */
  forwards?: 'all' | string[];
  closes?: WindowKind;
};

export type RouteRow<Declared = never> = {
  screen: () => Promise<{ default: (props: { params: Declared }) => unknown }>;
  /** The main stack alone by default; for device settings, `main` and `config`. */
  stacks?: StackName[];
  /** What differs in the second window's header. */
  inConfig?: Pick<RouteRow, 'title' | 'left' | 'right'>;
  /** A route without one has no header: its screen draws its own top, or none. */
  title?: TitleRule;
  /** Closes the window instead of going back. `text` replaces the back glyph. */
  left?: { text?: TextKey; closes: WindowKind };
  right?: RightButton[];
  background?: 'background2';
  /** Slides in from the bottom. */
  vertical?: true;
  /**
   * Neither a link nor the browser's address opens it: for a screen that only answers, that changes something as soon as it opens, or that
   * gives a secret of the home to whatever device its parameters name.
   */
  noLink?: boolean;
  /** Of use only to somebody who may change the home. Others are told so, and it doesn't open, or closes as soon as that is known. */
  forAdmins?: true;
};

/** The row of a screen that is opened for its answer. `noLink` is false if the screen is of use without an opener, too. */
export type AnsweringRow<Declared, Answer, Callbacks> = RouteRow<Declared> & {
  noLink: boolean;
  /** Never set. It carries the types to the compiler. */
  asked?: [answer: Answer, callbacks: Callbacks];
};

/** What its header needs. */
export type HeaderRow = Omit<RouteRow, 'screen'>;

type RequiredKeys<Declared> = { [Key in keyof Declared]-?: {} extends Pick<Declared, Key> ? never : Key }[keyof Declared];

/** Whether one of the values can be of this kind. */
type Holds<Values, Kind> = [Extract<Values, Kind>] extends [never] ? false : true;

type Callback = (...given: never[]) => unknown;

/** A link brings texts, and a reload no function at all. */
type Checked<Declared, Row> =
  Holds<Declared[keyof Declared], Callback> extends true
    ? 'A function has no place among the parameters. See `askScreen`.'
    : Holds<Declared[RequiredKeys<Declared>], object> extends true
      ? Row & { noLink: true }
      : Row;

/**
 * An area's routes, given the parameters of each by its name. Names are spelled as links spell them, misspellings included.
 * `Answers` has what a screen answers, and `Callbacks` the functions that its opener gives it.
 */
export type Rows<Declared, Answers = {}, Callbacks = {}> = {
  [Name in keyof Declared]: Checked<
    Declared[Name],
    Name extends keyof Answers
      ? AnsweringRow<Declared[Name], Answers[Name], Name extends keyof Callbacks ? Callbacks[Name] : {}>
      : RouteRow<Declared[Name]>
  >;
};
