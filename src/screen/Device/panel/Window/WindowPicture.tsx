import { StyleSheet, View, type ViewStyle } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import type { PictureName } from '#/img/picture';
import { useTheme } from '#/theme/theme';
import { Stage } from '../kit/PanelColumn';

// In design units. A closed pane fills the frame; two of them overlap a little.
const FRAME = 440;
const EDGE = 13;
const FULL = FRAME - 2 * EDGE;
const HALF = 211;
/** Where the second of two panes stands while it is closed. */
const SECOND = FRAME - EDGE - HALF;
/** How far a pane slides out beside the frame. */
const OUT = 150;

type Pane = {
  picture: PictureName;
  left?: number;
  top?: number;
  width?: number;
  height?: number;
  hinge?: 'left' | 'top' | 'bottom';
  turn?: { rotateX: string } | { rotateY: string };
};

const tall = (left: number): Pane => ({ picture: 'panel/window/pane_tall', left, width: HALF });
const low = (top: number): Pane => ({ picture: 'panel/window/pane_low', top, height: HALF });
const hinged = (hinge: Pane['hinge'], turn: Pane['turn']): Pane => ({ picture: 'panel/window/pane', hinge, turn });

/** The panes of each kind, by the share from 0 to 1 to which it is open. Seen from inside, so what opens inwards comes nearer. */
const kinds: Record<string, (open: number) => Pane[]> = {
  win_hor: (open) => [tall(EDGE - open * OUT), tall(SECOND + open * OUT)],
  win_slide: (open) => [tall(EDGE), tall(SECOND - open * (SECOND - EDGE))],
  win_ver: (open) => [low(EDGE), low(SECOND - open * (SECOND - EDGE))],
  win_in_case: (open) => [hinged('left', { rotateY: `${-62 * open}deg` })],
  win_out_case: (open) => [hinged('left', { rotateY: `${62 * open}deg` })],
  win_inner_fall: (open) => [hinged('bottom', { rotateX: `${-42 * open}deg` })],
  win_out_hung: (open) => [hinged('top', { rotateX: `${-45 * open}deg` })],
};

type Props = { pageType: string | undefined; /** From 0 to 1. */ open: number };

/** A window as far open as it is, with the evening behind it. */
export const WindowPicture = (props: Props) => (
  <Stage>
    <Window {...props} />
  </Stage>
);

function Window({ pageType = '', open }: Props) {
  const { size } = useTheme();
  const panes = (kinds[pageType] ?? kinds.win_hor!)(open);
  return (
    <View style={{ width: size(FRAME), height: size(FRAME) }}>
      <CommonImage name="panel/window/opening" fills />
      {panes.map(({ picture, left = EDGE, top = EDGE, width = FULL, height = FULL, hinge, turn }, index) => {
        const place: ViewStyle = { position: 'absolute', left: size(left), top: size(top), width: size(width), height: size(height) };
        const turned: ViewStyle | undefined = turn && { transformOrigin: hinge, transform: [{ perspective: size(2200) }, turn] };
        return (
          // Turned inside a view of its own. Beside the opening, an iPhone would draw a pane that turns away behind it.
          <View key={index} collapsable={false} style={place}>
            <View style={[StyleSheet.absoluteFill, turned]}>
              <CommonImage name={picture} fills fit="fill" />
            </View>
          </View>
        );
      })}
    </View>
  );
}
