import { checkTrueOrFalse } from '#/core/format/check';
import { hisenseKeys, hisenseMore } from '#/device/remoteHisense';
import type { RemoteKey } from '#/device/remoteKey';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useTheme } from '#/theme/theme';
import { colors } from '../../kit/keys/colors';
import { KeyGrid } from '../../kit/keys/KeyGrid';
import { KeySheet } from '../../kit/keys/KeySheet';
import { RingPad } from '../../kit/keys/RingPad';
import { useOpened } from '../../kit/ModeControl';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { useValueWheel } from '../../kit/useValueWheel';
import { RemoteBody } from '../RemoteBody';

type Key = RemoteKey & { open?: () => void };

export default function HisenseTv() {
  const t = useText();
  const { theme } = useTheme(colors);
  const { device, values, on, write } = usePanelDevice();
  const [more, openMore] = useOpened();
  const chooseValue = useValueWheel();
  const keys = hisenseKeys(on);
  const powerColor = on ? theme.switchedOn : theme.logo;
  const press = ({ writes, open }: Key) => (open ? open() : write(writes ?? []));
  const source: Key = { name: 'tv_source', open: () => void chooseValue('source', t('input_source_setting')) };
  const voice: Key = { name: 'speak', glyph: 'mine_item_voice', open: () => goTo('YodarSpeak', { deviceId: device.uuid }) };
  const [mute, setting, ...others] = hisenseMore(checkTrueOrFalse(values.mute));
  return (
    <RemoteBody
      gap={90}
      above={<KeyGrid columns={3} press={press} keys={keys.top} colorOf={(key) => (key === keys.top[0] ? powerColor : undefined)} />}
      ring={<RingPad keys={keys.ring} press={press} />}
    >
      <KeyGrid columns={3} press={press} keys={keys.volume} />
      <KeyGrid<Key> columns={3} press={press} keys={[null, voice, { name: 'more', glyph: 'remote_three_dot', open: openMore }]} />
      <KeySheet<Key>
        {...more}
        name={t('more')}
        sheetHeight={370}
        shape="word"
        columns={3}
        press={press}
        keys={[mute!, setting!, source, ...others]}
      />
    </RemoteBody>
  );
}
