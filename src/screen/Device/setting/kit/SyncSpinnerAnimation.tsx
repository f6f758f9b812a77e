import { View } from 'react-native';
import { Lottie } from '#/common/display/Lottie';
import { useText } from '#/locales/text';
import { useTheme } from '#/theme/theme';

/** Turns while a write to a device runs. `side` is in design units. */
export function SyncSpinnerAnimation({ side = 40 }: { side?: number }) {
  const t = useText();
  const { size } = useTheme();
  return (
    <View accessible role="progressbar" aria-label={t('syncing')}>
      <Lottie loop name="sync-spinner" style={{ width: size(side), height: size(side) }} />
    </View>
  );
}
