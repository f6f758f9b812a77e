import { View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { useTransitionStyle } from '#/common/button/useTransitionStyle';
import { MotionView } from '#/platform/motion';
import { makeStyles, useTheme } from '#/theme/theme';

/** `beyond` is how far a closed half reaches out of the window at its side. */
const layers = {
  fabric: { name: 'panel/curtain/curtain_bottom', width: 261, height: 340, top: -50, beyond: 41 },
  sheer: { name: 'panel/curtain/curtain_top', width: 177, height: 256, top: -4, beyond: 0 },
} as const;

/** The closed percentage of each layer that shows. What a finger drags follows it without easing. */
type Props = { fabric?: number; sheer?: number; dragged: boolean };

export function DoubleCurtainDrawing({ dragged, ...closed }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const glide = useTransitionStyle(dragged ? 0 : 300);

  function half(layer: keyof typeof layers, side: 'left' | 'right') {
    const percent = closed[layer];
    if (percent === undefined) return null;
    const { name, width, height, top, beyond } = layers[layer];
    const outwards = ((side === 'left' ? -1 : 1) * size(beyond) * percent) / 100;
    const place = { position: 'absolute', [side]: 0, top: -size(-top), width: size(width), height: size(height) } as const;
    return (
      <MotionView style={[place, glide, { transformOrigin: side, transform: [{ translateX: outwards }, { scaleX: percent / 100 }] }]}>
        <CommonImage name={name} fills fit="fill" style={side === 'right' && styles.mirrored} />
      </MotionView>
    );
  }

  return (
    <View style={styles.area}>
      <CommonImage name="panel/curtain/curtain_bg" style={styles.window} />
      <View style={styles.layers}>
        {half('fabric', 'left')}
        {half('fabric', 'right')}
        {half('sheer', 'left')}
        {half('sheer', 'right')}
      </View>
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  area: { height: size(480), alignItems: 'center' },
  window: { width: size(486), height: size(329) },
  layers: { position: 'absolute', top: size(60), width: size(352), height: size(230) },
  mirrored: { transform: [{ scaleX: -1 }] },
}));
