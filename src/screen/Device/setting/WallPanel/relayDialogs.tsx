import { useState } from 'react';
import { View } from 'react-native';
import { PopupFooter } from '#/common/button/PopupFooter';
import { Press } from '#/common/button/Press';
import { Sheet } from '#/common/overlay/Sheet';
import type { WirelessPanelRelay } from '#/device/wallPanel/relays';
import { useText } from '#/locales/text';
import { Tick } from '#/screen/Pick/records/Tick';
import { makeStyles } from '#/theme/theme';
import { RelayStateIcon } from '../../panel/WallPanel/RelayStateIcon';
import { RelaySwitch, RelayWords } from './RelayCard';

type BindProps = { relays: readonly WirelessPanelRelay[]; close: (relay?: WirelessPanelRelay) => void };

/** Answers with the relay to bind. */
export function BindRelayDialog({ relays, close }: BindProps) {
  const styles = useStyles();
  const t = useText();
  const [chosen, setChosen] = useState(relays[0]);
  const footer = <PopupFooter type="double" okText={t('bind')} okPress={() => close(chosen)} cancelPress={() => close()} />;
  return (
    <Sheet titled name={t('bind_relay')} footer={footer}>
      <View role="radiogroup" style={styles.grid}>
        {relays.map((relay) => (
          <Press
            key={relay.uuid}
            role="radio"
            aria-checked={relay === chosen}
            style={[styles.card, styles.half]}
            onPress={() => setChosen(relay)}
          >
            <View style={styles.top}>
              <RelayStateIcon deviceId={relay.uuid} />
              <Tick on={relay === chosen} />
            </View>
            <RelayWords relay={relay} />
          </Press>
        ))}
      </View>
    </Sheet>
  );
}

/** Answers with true when the relay is to be unbound. */
export function BoundRelayDialog({ relay, close }: { relay: WirelessPanelRelay; close: (unbind?: boolean) => void }) {
  const styles = useStyles();
  const t = useText();
  const footer = <PopupFooter type="double" cancelText={t('unbind')} cancelPress={() => close(true)} okPress={() => close()} />;
  return (
    <Sheet titled name={t('bound_relay')} footer={footer}>
      <View style={styles.grid}>
        <View style={[styles.card, styles.whole]}>
          <View style={styles.top}>
            <RelayStateIcon deviceId={relay.uuid} />
            <RelaySwitch relay={relay} />
          </View>
          <RelayWords relay={relay} />
        </View>
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  grid: {
    paddingHorizontal: size(30),
    paddingBottom: size(20),
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: size(20),
  },
  card: { padding: size(30), gap: size(30), borderRadius: size(24), backgroundColor: theme.dialogInputBg },
  half: { width: '48.5%' },
  whole: { width: '100%' },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
}));
