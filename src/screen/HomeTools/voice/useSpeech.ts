import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { PermissionAudio, PermissionState } from '#/common/ask/permission';
import { onBackground } from '#/platform/appState';
import { bridge } from '#/platform/bridges';
import { os } from '#/platform/deviceInfo';
import { onNativeEvent } from '#/platform/nativeEvents';
import { utteranceOf, type Utterance } from './recognition';

const ignore = () => {};
const ask = (operation: 'init' | 'start' | 'stop' | 'cancel') => bridge('BaiduSDKBridge')?.[operation]?.(ignore, ignore);

/** The microphone and the recogniser. A recording is dropped when the screen closes or is covered, and when the app goes to the background. */
export function useSpeech(onUtterance: (utterance: Utterance) => void) {
  const [recording, setRecording] = useState(false);
  const isOpen = useRef(false);

  function start() {
    if (isOpen.current) return;
    isOpen.current = true;
    setRecording(true);
    ask('start');
  }

  function end(how: 'stop' | 'cancel') {
    if (!isOpen.current) return;
    isOpen.current = false;
    setRecording(false);
    ask(how);
  }

  const hear = useEffectEvent((payload: unknown) => {
    const utterance = utteranceOf(payload, os);
    if (utterance) onUtterance(utterance);
  });
  const cancel = useEffectEvent(() => end('cancel'));

  useEffect(() => {
    void PermissionAudio().then(PermissionState);
    const stops = [onNativeEvent('speakStatus', (payload) => hear(payload)), onBackground(() => cancel())];
    ask('init');
    return () => stops.forEach((stop) => stop());
  }, []);

  const isFocused = useIsFocused();
  useEffect(() => (isFocused ? () => cancel() : undefined), [isFocused]);

  return { recording, start, end };
}
