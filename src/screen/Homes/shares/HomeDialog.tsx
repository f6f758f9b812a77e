import { useState } from 'react';
import { View } from 'react-native';
import { toast } from '#/common/overlay/toast';
import { useText } from '#/locales/text';
import type { HomeListEntry } from '#/service/home';
import { ShareDialog } from './ShareDialog';
import { ShareTick } from './Ticks';

type Props = { homes: readonly HomeListEntry[]; chosen?: HomeListEntry; onChoose: (home: HomeListEntry) => void; onClose: () => void };

/** Which home to share. A tick counts only after OK. */
export function HomeDialog({ homes, chosen, onChoose, onClose }: Props) {
  const t = useText();
  const [picked, setPicked] = useState(chosen);
  const confirm = () => (picked ? onChoose(picked) : toast(t('combined_please_select_family'), 'center'));
  return (
    <ShareDialog title={t('family_selection')} height="85%" buttons={[{ label: t('ok'), onPress: confirm }]} onClose={onClose}>
      <View role="radiogroup" aria-label={t('family_selection')}>
        {homes.map((home) => (
          <ShareTick key={home.homeId} single name={home.homeName} on={home.homeId === picked?.homeId} onTick={() => setPicked(home)} />
        ))}
      </View>
    </ShareDialog>
  );
}
