import { useEffect, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { toast } from '#/common/overlay/toast';
import { lockPage } from '#/device/lock';
import { useText } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import { makeStyles, useTheme } from '#/theme/theme';
import { HEADER_HEIGHT, useIsVeryLow, useScreenScale } from '#/theme/useScreenScale';
import { usePageDevice } from '../../page/context';
import { useLock, type AskPassword } from '../../tile/useLock';
import { Fold, Gap, PanelColumn, Stage } from '../kit/PanelColumn';
import { colors } from './colors';
import { showKeypad } from './Keypad';
import { Knob, SETTLE_MS } from './Knob';
import { TopRow } from './TopRow';

/** The keypad ends with its page. */
function useKeypad(): AskPassword {
  const keypad = useRef<{ close: () => void }>(undefined);
  const gone = useRef(false);
  useEffect(() => {
    gone.current = false;
    return () => {
      gone.current = true;
      keypad.current?.close();
    };
  }, []);
  return (attempt) => {
    if (!gone.current) keypad.current = showKeypad(attempt);
  };
}

export default function DefaultLock() {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const screen = useScreenScale();
  const device = usePageDevice();
  const { lock, open, info, busy, actAfter } = useLock(device, useKeypad(), { silent: false });
  const page = lockPage(lock, info, open);
  const [aim, setAim] = useState<'open' | 'close'>();
  /** From the panel's upper edge to the knob. */
  const [lowered, setLowered] = useState<number>();

  const unsupported = () => toast(t('不支持开锁'), 'center');
  function operate(does: 'open' | 'close') {
    setAim(does);
    actAfter(SETTLE_MS);
  }

  const { button } = page;
  // Only on a phone in landscape is there no room for the button below the knob.
  const beside = useIsVeryLow();
  const edge = lowered !== undefined && {
    x: screen.left + screen.safeWidth / (beside ? 4 : 2),
    y: screen.top + size(2 * HEADER_HEIGHT) + lowered,
  };
  const top = { page, showsSettings: !!info?.showLockSetting };
  return (
    <PanelColumn>
      <TopRow {...top} part={beside ? 'readings' : undefined} />
      {/* Not the knob's own layout: a browser reports only new sizes, and the knob also moves without one. */}
      <Gap weight={2} onLayout={({ nativeEvent: { layout } }) => setLowered(layout.y + layout.height)} />
      <Stage>
        <Knob
          open={open}
          isPast={device.online === false}
          aim={busy ? aim : undefined}
          slides={page.slides && !busy}
          edge={edge}
          onSlid={() => operate(open ? 'close' : 'open')}
          onBlocked={page.supported ? undefined : unsupported}
        />
      </Stage>
      {beside ? <Fold /> : null}
      {beside ? <TopRow {...top} part="keys" /> : null}
      <Gap weight={3} />
      <View style={styles.foot}>
        {button ? (
          <Press disabled={busy} style={styles.button} onPress={() => (button === 'unsupported' ? unsupported() : operate(button))}>
            <Text style={styles.label}>{t(button === 'close' ? 'close_lock' : 'unlock')}</Text>
          </Press>
        ) : null}
      </View>
      <Gap weight={3} />
    </PanelColumn>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  foot: { height: size(104) },
  button: {
    flex: 1,
    minWidth: size(320),
    paddingHorizontal: size(40),
    justifyContent: 'center',
    borderRadius: size(52),
    ...gradient(theme.lockButton),
  },
  label: { textAlign: 'center', fontSize: size(30), fontWeight: '500', color: theme.textDefault },
}));
