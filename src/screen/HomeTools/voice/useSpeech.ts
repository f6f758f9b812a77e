import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { PermissionAudio, PermissionState } from '#/common/overlay/permission';
import { toast } from '#/common/overlay/toast';
import { textNow } from '#/locales/text';
import { onBackground } from '#/platform/appState';
import { bridge } from '#/platform/bridges';
import { os } from '#/platform/deviceInfo';
import { onNativeEvent } from '#/platform/nativeEvents';
import { utteranceOf, type Utterance } from './recognition';

const ignore = () => {};
const ask = (operation: 'init' | 'start' | 'stop' | 'cancel', onDone = ignore, onFailure = ignore) =>
  bridge('BaiduSDKBridge')?.[operation]?.(onDone, onFailure);

/** The microphone and the recogniser. A recording is dropped when the screen closes or is covered, and when the app goes to the background. */
export function useSpeech(onUtterance: (utterance: Utterance) => void) {
  const [recording, setRecording] = useState(false);
  const press = useRef<{ isRecording: boolean }>(undefined);
  const wasRefused = useRef(false);
  /** The recogniser may have understood the sentence before it heard that nobody wants it any more. */
  const isCancelled = useRef(false);

  async function mayRecord() {
    const isAllowed = await PermissionAudio();
    wasRefused.current = !isAllowed;
    return isAllowed;
  }

  async function start() {
    if (press.current) return;
    const thisPress = { isRecording: false };
    press.current = thisPress;

    function fail() {
      if (press.current === thisPress) end('cancel');
      toast(textNow('microphone_unavailable'), 'center');
    }

    // The user may have allowed the microphone since.
    if (wasRefused.current && !(await mayRecord())) return fail();
    if (press.current !== thisPress) return;
    thisPress.isRecording = true;
    isCancelled.current = false;
    setRecording(true);
    // On iOS the user is asked only now, and lets go of the button to answer. What starts after that has to be ended once more.
    ask('start', () => press.current || ask(isCancelled.current ? 'cancel' : 'stop'), fail);
  }

  function end(how: 'stop' | 'cancel') {
    const ended = press.current;
    press.current = undefined;
    setRecording(false);
    isCancelled.current = how === 'cancel';
    if (ended?.isRecording) ask(how);
  }

  const onSpeechStatus = useEffectEvent((payload: unknown) => {
    const utterance = utteranceOf(payload, os);
    if (utterance && !isCancelled.current) onUtterance(utterance);
  });
  const cancel = useEffectEvent(() => end('cancel'));
  const askPermissions = useEffectEvent(() => void mayRecord().then(PermissionState));

  useEffect(() => {
    askPermissions();
    const stops = [onNativeEvent('speakStatus', (payload) => onSpeechStatus(payload)), onBackground(() => cancel())];
    ask('init');
    return () => stops.forEach((stop) => stop());
  }, []);

  const isFocused = useIsFocused();
  useEffect(() => (isFocused ? () => cancel() : undefined), [isFocused]);

  return { recording, start: () => void start(), end };
}
