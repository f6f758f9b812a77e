import { Text, View } from 'react-native';
import { useText } from '#/locales/text';
import { platform, scaleSize, scaleText } from '../screen';
import { EmptyPicture } from './EmptyPicture';

export type NoDataProps = {
  text?: string;
  /** "data", "music" or "common". */
  emptyType?: string;
  paddingTop?: number;
  imgSize?: number;
  textColor?: string;
  textSize?: number;
};

const usualPadding = platform === 1 ? 60 : platform === 2 ? 103 : 112;

/** The empty view. Its sizes are in design units. */
export function NoData({ text, emptyType, paddingTop = usualPadding, imgSize = 100, textColor = '#666', textSize = 9 }: NoDataProps) {
  const t = useText();
  const height = platform === 1 ? '100%' : scaleSize(platform === 2 ? 350 : 650);
  return (
    <View style={{ width: '100%', height, paddingTop: scaleSize(paddingTop), alignItems: 'center' }}>
      <EmptyPicture kind={emptyType} style={{ width: scaleSize(imgSize), height: scaleSize(imgSize), marginBottom: scaleSize(5) }} />
      <Text style={{ color: textColor, fontSize: scaleText(textSize) }}>{text || t('common.noData')}</Text>
    </View>
  );
}
