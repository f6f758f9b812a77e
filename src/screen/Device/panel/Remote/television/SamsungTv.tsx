import { applyWrites } from '#/core/home/control';
import { volumeStep } from '#/device/remoteKey';
import { useText } from '#/locales/text';
import { usePageDevice } from '../../../page/context';
import { GlyphTabs } from '../../kit/GlyphTabs';
import { ShortcutProvider } from '../../kit/shortcuts/Shortcuts';
import { useVolumeKeys } from '../../kit/useVolumeKeys';
import { ControlTab } from './ControlTab';
import { NumberPad } from './NumberPad';

/** Its volume is never known, so the phone's keys press the remote's own. */
export default function SamsungTv() {
  const t = useText();
  const { uuid, pageType } = usePageDevice();
  useVolumeKeys((direction) => applyWrites(uuid, volumeStep(pageType, direction)));
  return (
    <ShortcutProvider>
      <GlyphTabs
        tabs={[
          { name: t('remote_control'), glyph: 'video_control', page: () => <ControlTab /> },
          { name: t('key_numbers'), glyph: 'remote_control_number', swipes: true, page: () => <NumberPad /> },
        ]}
      />
    </ShortcutProvider>
  );
}
