import { useOneAtATime } from '#/common/button/useOneAtATime';
import { Loading } from '#/common/overlay/Loading';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { MusicButton } from '../MusicButton';
import { useMusicInfo } from '../useMusicHost';
import type { NowPlayingFamily } from './families';

/** A host may take longer, but the page can be used again. */
const OVERLAY_LIMIT = 5000;

async function underOverlay(work: () => unknown) {
  const overlay = Loading.show();
  const timer = setTimeout(() => overlay.close(), OVERLAY_LIMIT);
  await work();
  clearTimeout(timer);
  overlay.close();
}

/** Marks the song that plays as a favourite. */
export function FavouriteButton({ device, favourite }: { device: DeviceRecord; favourite: NonNullable<NowPlayingFamily['favourite']> }) {
  const t = useText();
  const { theme } = useTheme(colors);
  const oneAtATime = useOneAtATime();
  const { values, info } = useMusicInfo(device);
  if (favourite.isShown && !favourite.isShown(values)) return null;
  const on = favourite.isOn(values, info);
  return (
    <MusicButton
      label={t(on ? 'cancel_fav' : 'collect')}
      glyph={on ? 'music_fav' : 'music_cancel_fav'}
      width={56}
      color={on ? theme.favourite : theme.onCover}
      onPress={() => oneAtATime(() => underOverlay(() => favourite.change(device.uuid, !on, values, info)))}
    />
  );
}
