import { useState } from 'react';
import type { GlyphName } from '#/common/display/AppIcon';
import { within } from '#/core/format/check';
import { applyWrites, type Write } from '#/core/home/control';
import { useOptimisticSettings } from '#/core/home/useOptimisticSettings';
import { queryTelevision, type TvOutput } from '#/core/lan/television';
import { useDirectTelevision } from '#/core/lan/useTelevisionQuery';
import { useLoad } from '#/core/loading/useLoad';
import { sends, volumeStep } from '#/device/remoteKey';
import { useText } from '#/locales/text';
import { usePageDevice } from '../../../page/context';
import { GlyphTabs } from '../../kit/GlyphTabs';
import { ShortcutProvider } from '../../kit/shortcuts/Shortcuts';
import { useVolumeKeys } from '../../kit/useVolumeKeys';
import { VolumeSheet } from '../../kit/VolumeSheet';
import { ControlTab } from './ControlTab';
import { NumberPad } from './NumberPad';
import { useTvApps } from './useTvApps';
import { TvMenu } from './TvMenu';

export default function SonyTv() {
  const t = useText();
  const { pageType, properties } = usePageDevice();
  const { ip, password } = properties ?? {};
  // Not every TV of the other kind has this interface, and its remote works without.
  const silent = pageType !== 'sonytv';
  useDirectTelevision(ip);
  const volume = useLoad(
    async (options) => (ip ? queryTelevision({ ip, password }, 'volume', { silent: silent || options.silent }) : []),
    [ip, password],
  );
  const output = volume.data?.[0];
  const apps = useTvApps();
  return (
    <ShortcutProvider>
      <GlyphTabs
        tabs={[
          { name: t('remote_control'), glyph: 'video_control', page: () => <ControlTab startApp={apps.open} /> },
          { name: t('key_numbers'), glyph: 'remote_control_number', swipes: true, page: () => <NumberPad /> },
          { name: t('menu'), glyph: 'remote_control_menu', swipes: true, page: () => <TvMenu /> },
        ]}
      />
      {apps.sheet}
      {output?.target ? <OutputVolume output={output} reload={volume.reloadSilently} /> : <VolumeKeys />}
    </ShortcutProvider>
  );
}

function VolumeKeys() {
  const { uuid, pageType } = usePageDevice();
  useVolumeKeys((direction) => applyWrites(uuid, volumeStep(pageType, direction)));
  return null;
}

function glyphOf(muted: boolean | undefined, level: number): GlyphName {
  if (muted) return 'list_block_music_vol_mute';
  if (level === 0) return 'list_block_music_vol';
  return level > 50 ? 'list_block_music_vol_add' : 'list_block_music_vol_medium';
}

/**
 * The TV tells of no change, so it is asked again after one. The phone's volume keys press those of the remote: the volume may have been changed
 * since the TV was asked, and counted from the old one it would jump.
 */
function OutputVolume({ output, reload }: { output: TvOutput; reload: () => void }) {
  const { uuid, pageType } = usePageDevice();
  const [visible, setVisible] = useState(false);
  const { target = '' } = output;
  const { chosen, choose } = useOptimisticSettings<number>(`volume_${uuid}`, { data: output, reload });
  const level = chosen[target] ?? output.volume ?? 0;
  const range = { min: output.minVolume ?? 0, max: output.maxVolume ?? 100 };

  const change = (value: number, writes: Write[]) => void choose(target, within(value, range), applyWrites(uuid, writes).sent);
  return (
    <VolumeSheet
      visible={visible}
      onVisible={setVisible}
      label={target}
      level={level}
      range={range}
      glyph={glyphOf(output.mute, level)}
      onLevel={(value) => change(value, sends('vol', JSON.stringify({ target, value: String(value) })))}
      onKey={(direction) => change(level + direction, volumeStep(pageType, direction))}
    />
  );
}
