import { useState } from 'react';
import { Image } from 'react-native';
import { CommonImage } from '#/common/CommonImage';
import { useLook } from '#/theme/theme';

/** A member's picture, or the plain one while there is none that loads. */
export function Avatar({ url, units }: { url?: string; units: number }) {
  const { size } = useLook();
  const [broken, setBroken] = useState<string>();
  const style = { width: size(units), height: size(units), borderRadius: size(units / 2) };
  if (!url || url === broken) return <CommonImage name="common/member" style={style} />;
  return <Image aria-hidden source={{ uri: url }} style={style} onError={() => setBroken(url)} />;
}
