import { View, type ImageStyle } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import type { PictureName } from '#/img/picture';
import { getImageUrl, hasPictureHost } from '../picture/pictures';

const pictures = new Map<string | undefined, [onHost: string, own: PictureName]>([
  ['data', ['no_data', 'empty/no_data_dark']],
  ['music', ['no_music', 'empty/no_music_dark']],
  ['common', ['no_data_common', 'empty/no_common_dark']],
]);

/** From the SDK's picture host. The app's own drawing stands in where the build names no host, or the download fails. */
export function EmptyPicture({ kind, style }: { kind: string | undefined; style: ImageStyle }) {
  const [onHost, own] = pictures.get(kind) ?? [];
  if (!own) return <View style={style} />;
  return <CommonImage name={own} uri={hasPictureHost ? getImageUrl('Common', '10in', onHost) : undefined} style={style} />;
}
