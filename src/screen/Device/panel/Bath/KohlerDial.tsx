/*
 * Draws a dial whose named values are turned by a horizontal drag, and puts several such dials
 * behind tabs. FunDial takes the value and its writer from useFun and the stops from stopsOf, then
 * hands them to KohlerDial, which works with indexes into the stops. During a drag the index is
 * kept in local state as a preview; at release, send clears it and passes the stop's value on.
 * DialTabs renders the page of the selected tab alone.
 */
import { useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { FittingText } from '#/common/display/FittingText';
import { asSlider } from '#/common/slider/role';
import { useDragGesture } from '#/common/slider/useDragGesture';
import { useFun } from '#/core/home/useFun';
import { stopsOf, turnedTo, type Stop } from '#/device/bath/dial';
import { HorizontalScroll } from '#/platform/HorizontalScroll';
import type { FunKey } from '#/service/funKey';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { useLabelWidth } from '../kit/useLabelWidth';
import { Stage } from '../kit/PanelColumn';

/**
 * The order of the stops is their order on the dial. The value is compared with each stop's value
 * by strict equality.
 */
type Props = {
  name: string;
  stops: readonly Stop[];
  value: string;
  onSend: (value: string) => void;
  /** Readings above the dial. */
  children?: ReactNode;
};

/** A dial of a few named values. A finger turns it from anywhere on its page; the value is sent at release. */
export function KohlerDial({ name, stops, value, onSend, children }: Props) {
  const styles = useStyles();
  // This is -1 when no stop holds the value, for instance while stops is empty.
  const position = stops.findIndex((stop) => stop.value === value);
  // The index a running drag has reached; undefined when there is no preview, so that the dial
  // follows the value again.
  const [reached, setReached] = useState<number>();
  const count = stops.length;

  // Ends both a drag and a step from the slider role. An index outside the stops finds no stop and
  // sends nothing, and neither does a return to the current position. With position -1 every
  // existing index counts as a change.
  function send(next: number) {
    setReached(undefined);
    const stop = stops[next];
    if (stop && next !== position) onSend(stop.value);
  }

  const { detector } = useDragGesture<number, number>({
    rest: 0,
    at: ({ x }) => {
      'worklet';
      return x;
    },
    // The index is worked out from the position of the current value and not from the last
    // preview, so previews don't add up during one drag.
    read: (travelled) => {
      'worklet';
      return turnedTo(position, travelled, count);
    },
    along: 'x',
    pushed: {
      // The start is the same point wherever the finger lands, so touching the page doesn't itself
      // pick a stop.
      point: () => {
        'worklet';
        return { x: 0, y: 0 };
      },
      value: position,
    },
    disabled: count === 0,
    onPreview: setReached,
    onSend: send,
  });

  // A preview goes before the stored position, and an unknown value shows the first stop. With
  // position 1 and reached 0 this is 0, because ?? keeps a zero; with position -1 and no preview
  // it is max(0, -1) = 0.
  const shown = Math.max(0, reached ?? position);
  // Gives undefined beyond either end, which leaves the neighbour's place blank: at index 0 the
  // left one asks for stops[-1].
  const nameAt = (place: number) => stops[place]?.name;
  // The highest index is count - 1, so five stops range from 0 to 4. With no stops the range would
  // end at -1, but then the slider isn't rendered.
  const slider = asSlider({ name, value: shown, range: { min: 0, max: count - 1, step: 1 }, said: nameAt(shown), onSend: send });
  return (
    <GestureDetector {...detector}>
      <View style={styles.page}>
        <View>{children}</View>
        {count > 0 ? (
          <View {...slider}>
            <Stage>
              <Face names={[nameAt(shown - 1), nameAt(shown), nameAt(shown + 1)]} />
            </Stage>
          </View>
        ) : null}
      </View>
    </GestureDetector>
  );
}

/**
 * The neighbours are positioned absolutely over the arc, so a missing or two-line name doesn't
 * move the current one.
 */
function Face({ names: [before, current, after] }: { names: readonly [before?: string, current?: string, after?: string] }) {
  const styles = useStyles();
  return (
    <View style={styles.dial}>
      <FittingText allowFontScaling={false} style={styles.value}>
        {current}
      </FittingText>
      <CommonImage name="panel/bathroom/circle" style={styles.arc} />
      <Text numberOfLines={2} style={[styles.neighbour, styles.before]}>
        {before}
      </Text>
      <Text numberOfLines={2} style={[styles.neighbour, styles.after]}>
        {after}
      </Text>
    </View>
  );
}

/** The dial of a function that lists its values. */
export function FunDial({ funNo, ...dial }: { funNo: FunKey } & Pick<Props, 'name' | 'children'>) {
  const device = usePageDevice();
  const { value, send } = useFun(device, funNo);
  return <KohlerDial {...dial} stops={stopsOf(device, funNo)} value={value} onSend={(next) => send(next)} />;
}

/**
 * The title is also the React key of its tab, so titles in one list must differ. Pages take turns
 * in the same place; a key of its own on each page keeps one dial's preview out of the next.
 */
type Tab = { title: string; page: ReactNode };

type DialTabsProps = {
  tabs: readonly Tab[];
  /** Shown in place of the tabs. The selected tab is kept meanwhile. */
  resting?: ReactNode;
};

/** Dials behind tabs. The tabs themselves don't swipe, because a swipe turns the dial. */
export function DialTabs({ tabs, resting }: DialTabsProps) {
  const styles = useStyles();
  const [index, setIndex] = useState(0);
  const { size } = useTheme();
  const labelWidth = useLabelWidth();
  // This return has to stay below the hooks, which must run in the same order on every render. The
  // component stays mounted meanwhile, and so the index survives.
  if (resting) return resting;
  // Shares the strip's 680 among the tabs, but never gives one more than half: one or two tabs get
  // 340, four get 170. A label that needs more widens its own tab, and the strip scrolls.
  const width = 680 / Math.max(tabs.length, 2);
  return (
    <>
      <HorizontalScroll role="tablist" style={styles.strip}>
        {tabs.map(({ title }, each) => (
          <Press
            key={title}
            role="tab"
            aria-selected={each === index}
            style={[styles.tab, { width: Math.max(size(width), labelWidth(title) * 1.1 + size(16)) }]}
            onPress={() => setIndex(each)}
          >
            <Text numberOfLines={2} style={[styles.title, each === index && styles.chosen]}>
              {title}
            </Text>
            {each === index ? <View style={styles.underline} /> : null}
          </Press>
        ))}
      </HorizontalScroll>
      {tabs[index]?.page}
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { flexGrow: 1, alignSelf: 'stretch', minHeight: size(400), alignItems: 'center', justifyContent: 'space-evenly' },
  dial: { width: size(636) },
  value: { marginBottom: size(20), textAlign: 'center', fontSize: size(70), fontWeight: '300', color: theme.textDefault },
  arc: { width: size(636), height: size(247) },
  neighbour: { position: 'absolute', bottom: size(196), width: size(170), textAlign: 'center', fontSize: size(32), color: theme.text9 },
  strip: {
    flexGrow: 0,
    width: size(680),
    maxWidth: '100%',
    alignSelf: 'center',
    borderBottomWidth: size(1),
    borderColor: theme.listLine,
  },
  tab: { minHeight: size(88), alignItems: 'center', justifyContent: 'center', paddingHorizontal: size(6), paddingVertical: size(10) },
  title: { textAlign: 'center', fontSize: size(26), color: theme.tabViewInactive },
  chosen: { color: theme.textDefault },
  underline: { position: 'absolute', bottom: 0, left: 0, right: 0, height: size(6), borderRadius: size(3), backgroundColor: theme.logo },
  before: { left: 0 },
  after: { right: 0 },
}));
