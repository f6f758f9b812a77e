import type { ImageStyle, StyleProp } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import type { PictureName } from '#/img/picture';
import { useTheme } from '#/theme/theme';
import { useZoom } from '#/theme/useScreenScale';

/** Sizes are in design units. */
type Props = { name: PictureName; width: number; height?: number; dimmed?: boolean; style?: StyleProp<ImageStyle> };

/** The main picture of a page, which is larger on a tablet. */
export function StagePicture({ name, width, height = width, dimmed = false, style }: Props) {
  const { size } = useTheme();
  const zoom = useZoom();
  return <CommonImage name={name} style={[{ width: size(width * zoom), height: size(height * zoom), opacity: dimmed ? 0.5 : 1 }, style]} />;
}
