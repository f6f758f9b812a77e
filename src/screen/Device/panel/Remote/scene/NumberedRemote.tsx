import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { SettingCard } from '#/common/list/SettingList';
import { BottomModal } from '#/common/overlay/BottomModal';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { KeyBinding } from '#/service/device';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../../page/context';
import { KeyBindingRow } from '../../../setting/Remote/KeyBindingRow';
import { openKeyScene } from '../../../setting/Remote/keyScene';
import { KeyGrid } from '../../kit/keys/KeyGrid';
import { RingPad } from '../../kit/keys/RingPad';
import { Rocker } from '../../kit/keys/Rocker';
import { RemoteBody } from '../RemoteBody';
import { numberedKeys, type NumberedKey } from './numberedKeys';

/** A press never reaches the device: it opens the scene of the key, or a new one that the key will run. */
export default function NumberedRemote() {
  const styles = useStyles();
  const t = useText();
  const deviceId = usePageDevice().uuid;
  const [bindings, setBindings] = useState<readonly KeyBinding[]>([]);
  const navigation = useNavigation();
  const presses = useRef(0);
  const close = () => setBindings([]);

  async function press({ no }: NumberedKey) {
    const thisPress = ++presses.current;
    const answer = await ServiceApi.getRemoteKeyBindDTO({ deviceId, keyNo: no }).catch(() => undefined);
    // Only the last press counts, and none once the user has gone elsewhere.
    if (thisPress !== presses.current || !navigation.isFocused()) return;
    const [first, ...others] = answer?.list ?? [];
    if (first && others.length === 0) openKeyScene(first);
    else if (first) setBindings([first, ...others]);
  }
  const handle = (key: NumberedKey) => void press(key);
  const range = (from: number, to: number) => numberedKeys(t).slice(from - 1, to);
  const [menu, fn] = range(19, 20);
  const [up, down, left, right, centre] = range(21, 25);
  const [home, back] = range(26, 27);
  const corner = (key: NumberedKey | undefined, place: keyof typeof styles) => (
    <KeyGrid
      columns={1}
      width={120}
      height={120}
      textSize={24}
      keys={key ? [key] : []}
      press={handle}
      style={[styles.corner, styles[place]]}
    />
  );
  const rocker = (from: number, label: string) => {
    const [upper, lower] = range(from, from + 1);
    return <Rocker keys={[upper!, lower!]} label={label} width={120} height={360} press={handle} />;
  };
  return (
    <RemoteBody
      width={694}
      gap={40}
      above={
        <>
          <KeyGrid columns={2} width={240} height={120} keys={range(1, 2)} press={handle} />
          <KeyGrid shape="part" columns={4} rowGap={40} keys={range(3, 18)} press={handle} />
        </>
      }
      ring={
        <View style={styles.block}>
          <RingPad
            keys={{ up: up!, down: down!, left: left!, right: right!, centre: centre! }}
            diameter={600}
            centre={300}
            press={handle}
          />
          {corner(menu, 'topLeft')}
          {corner(fn, 'topRight')}
          {corner(home, 'bottomLeft')}
          {corner(back, 'bottomRight')}
        </View>
      }
    >
      <View style={styles.row}>
        {rocker(28, 'VOL')}
        <KeyGrid columns={1} width={160} height={160} textSize={24} rowGap={40} keys={range(30, 31)} press={handle} style={styles.middle} />
        {rocker(32, 'CH')}
      </View>
      <KeyGrid shape="part" columns={3} keys={range(34, 45)} press={handle} />
      <BottomModal name={t('is_bound')} titled visible={bindings.length > 0} onClose={close}>
        <View style={styles.bindings}>
          <SettingCard
            rows={bindings.map((binding, index) => (
              <KeyBindingRow
                key={index}
                binding={binding}
                title={`${binding.funNoName ?? ''}${binding.funValName ?? ''}`}
                onOpen={close}
                onReleased={close}
              />
            ))}
          />
        </View>
      </BottomModal>
    </RemoteBody>
  );
}

const useStyles = makeStyles((_, size) => ({
  block: { width: size(694), minHeight: size(640), justifyContent: 'center' },
  corner: { position: 'absolute' },
  topLeft: { top: 0, left: 0 },
  topRight: { top: 0, right: 0 },
  bottomLeft: { bottom: 0, left: 0 },
  bottomRight: { bottom: 0, right: 0 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  middle: { alignSelf: 'center' },
  // The card keeps its own distance from the title.
  bindings: { marginTop: size(-20), paddingBottom: size(30) },
}));
