import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Image, ImageBackground, type ImageBackgroundProps, type ImageProps } from 'react-native';
import { compressedImage, getImageUrl, hasPictureHost } from './pictures';

const placeholder = hasPictureHost ? getImageUrl('Common', '10in', 'img_placeholder') : '';

/** `url` is the placeholder until the smaller picture is there. The first failure shows `defaultImg`. */
export function useCompressImageByQuality(quality: number, defaultImg?: string, imgUrl?: string, disableCompress = false) {
  const [url, setUrl] = useState(placeholder);
  const hasFailed = useRef(false);

  function onErr() {
    if (!hasFailed.current && defaultImg) setUrl(defaultImg);
    hasFailed.current = true;
  }

  const load = useEffectEvent((address: string, isCurrent: () => boolean) =>
    (disableCompress ? Promise.resolve(address) : compressedImage(address, quality)).then(
      (found) => found && isCurrent() && setUrl(found),
      () => isCurrent() && onErr(),
    ),
  );

  useEffect(() => {
    let isCurrent = true;
    if (imgUrl) void load(imgUrl, () => isCurrent);
    return () => void (isCurrent = false);
  }, [imgUrl]);

  return { url, onErr };
}

type Props = { imgUrl?: string; quality: number; defaultImg?: string; disableCompress?: boolean };

export function CompressImage({ imgUrl, quality, defaultImg, disableCompress, ...rest }: Props & Omit<ImageProps, 'source'>) {
  const { url, onErr } = useCompressImageByQuality(quality, defaultImg, imgUrl, disableCompress);
  return <Image source={url ? { uri: url } : undefined} onError={onErr} {...rest} />;
}

export function CompressImageBackground(props: Props & Omit<ImageBackgroundProps, 'source'>) {
  const { imgUrl, quality, defaultImg, disableCompress, ...rest } = props;
  const { url, onErr } = useCompressImageByQuality(quality, defaultImg, imgUrl, disableCompress);
  return <ImageBackground source={url ? { uri: url } : undefined} onError={onErr} {...rest} />;
}
