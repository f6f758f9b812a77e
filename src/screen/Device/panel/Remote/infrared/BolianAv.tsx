import { View } from 'react-native';
import { avKeys, extraKeys, mediaKeys, numberKeys } from '#/device/remoteBolian';
import type { RemoteKey } from '#/device/remoteKey';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { KeyGrid } from '../../kit/keys/KeyGrid';
import { KeySheet } from '../../kit/keys/KeySheet';
import { RingPad } from '../../kit/keys/RingPad';
import { Rocker } from '../../kit/keys/Rocker';
import { useOpened } from '../../kit/ModeControl';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { RemoteBody } from '../RemoteBody';

type Key = RemoteKey & { open?: () => void };

/** An audio or video device that an infrared controller drives. It reports nothing. */
export default function BolianAv() {
  const styles = useStyles();
  const t = useText();
  const { device, write } = usePanelDevice();
  const [media, openMedia] = useOpened();
  const [numbers, openNumbers] = useOpened();
  const [extra, openExtra] = useOpened();
  const keys = avKeys(device.pageType);
  const press = ({ writes, open }: Key) => (open ? open() : write(writes ?? []));
  const sheet = { titled: true, columns: 3, press };
  return (
    <RemoteBody
      gap={70}
      above={
        <>
          <KeyGrid<Key>
            columns={3}
            press={press}
            keys={[keys.power, keys.signal, { name: 'more_settings', glyph: 'remote_screen', open: openMedia }]}
          />
          <KeyGrid columns={3} press={press} keys={keys.menu} />
        </>
      }
      ring={<RingPad keys={keys.ring} press={press} centreText={50} />}
    >
      <View style={styles.row}>
        <Rocker keys={keys.volume} press={press} />
        <KeyGrid<Key>
          columns={1}
          rowGap={60}
          press={press}
          keys={[keys.mute, { name: 'key_numbers', glyph: 'remote_123', open: openNumbers }]}
          style={styles.middle}
        />
        <Rocker keys={keys.pages} press={press} />
      </View>
      <KeyGrid<Key>
        columns={1}
        width={240}
        press={press}
        keys={[{ name: 'remote_extend_key', glyph: 'remote_extend', open: openExtra }]}
        style={styles.middle}
      />
      <KeySheet
        {...extra}
        {...sheet}
        name={t('remote_extend_key')}
        sheetHeight={540}
        shape="word"
        width={198}
        rowGap={40}
        keys={extraKeys}
      />
      <KeySheet {...media} {...sheet} name={t('more_settings')} sheetHeight={740} captions rowGap={40} keys={mediaKeys} />
      <KeySheet {...numbers} {...sheet} name={t('more_settings')} sheetHeight={760} rowGap={40} keys={numberKeys} />
    </RemoteBody>
  );
}

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  middle: { alignSelf: 'center' },
}));
