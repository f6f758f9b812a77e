import { useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { CommonImage } from '#/common/display/CommonImage';
import { Sheet } from '#/common/overlay/Sheet';
import { LEAVE_IN_TURN, show } from '#/common/overlay/show';
import { disConnect } from '#/core/bluetooth/BLEUtil';
import type { PictureName } from '#/img/picture';
import { useText, type TextKey } from '#/locales/text';
import { keepAwake } from '#/platform/keepAwake';
import { makeStyles, useTheme } from '#/theme/theme';
import { ResultMark } from '../ResultMark';

/** What the sheet shows of one state. With `ends` the procedure is over: its button closes the sheet with success or without. */
export type StateLook = { text: TextKey; picture?: PictureName | 'mark'; button?: TextKey; ends?: 'well' | 'badly' };

/** Shows the next state. Once `signal` has aborted it does nothing. */
export type Enter<State> = (state: State) => void;

type Procedure<State extends string> = {
  title: TextKey;
  /** In design units. */
  height: number;
  /** Shown unless a state has its own. */
  picture: PictureName;
  /** Of the picture, in design units. */
  side?: number;
  states: Record<State, StateLook>;
  first: State;
  run: (enter: Enter<State>, signal: AbortSignal) => Promise<unknown>;
};

/**
 * Works on a device over Bluetooth while a sheet says how far it is. Gives whether it ended well. However the sheet closes, the
 * procedure ends then: its link is dropped, and an answer that is still on its way starts nothing more.
 */
export async function runProcedure<State extends string>(procedure: Procedure<State>) {
  const closing = new AbortController();
  function end() {
    if (closing.signal.aborted) return;
    closing.abort();
    disConnect();
  }
  const sheet = show<boolean>((close) => <ProcedureSheet {...procedure} signal={closing.signal} onEnd={close} />, {
    leave: LEAVE_IN_TURN,
    onGone: end,
  });
  const hasSucceeded = (await sheet.answer) ?? false;
  end();
  return hasSucceeded;
}

type Props<State extends string> = Procedure<State> & { signal: AbortSignal; onEnd: (hasSucceeded: boolean) => void };

function ProcedureSheet<State extends string>({ title, height, picture, side = 160, states, first, run, signal, onEnd }: Props<State>) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const [state, setState] = useState(first);
  const start = useEffectEvent(() => keepAwake(run((next) => !signal.aborted && setState(next), signal)));
  useEffect(() => void start(), []);

  const { text, picture: shown = picture, button = '重试', ends } = states[state];
  const measures = { width: size(side), height: size(side) };
  return (
    <Sheet
      name={t(title)}
      height={height}
      footer={ends ? <Button label={t(button)} style={styles.button} onPress={() => onEnd(ends === 'well')} /> : null}
    >
      <View style={styles.body}>
        <Text role="heading" style={styles.title}>
          {t(title)}
        </Text>
        <Text aria-live="polite" style={styles.state}>
          {t(text)}
        </Text>
        <View style={styles.middle}>
          {shown === 'mark' ? <ResultMark good={ends === 'well'} /> : <CommonImage name={shown} style={measures} />}
        </View>
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  body: { flex: 1, paddingTop: size(48), paddingHorizontal: size(40), alignItems: 'center' },
  title: { fontSize: size(34), fontWeight: '500', color: theme.dialogTitleColor },
  state: { marginTop: size(16), textAlign: 'center', fontSize: size(28), color: theme.subTitleTextColor },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  button: { marginVertical: size(30) },
}));
