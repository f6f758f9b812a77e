import { useEffect, useRef, useState } from 'react';
import { PermissionAudio } from '#/common/overlay/permission';
import { toast } from '#/common/overlay/toast';
import { sleep } from '#/core/format/check';
import { textNow } from '#/locales/text';
import { askRecorderAccess, openRecorder } from '#/platform/recorder';

/** `finishData` is the Base64 text of a finished recording. */
type State = { isRecording: boolean; seconds: number; finishData?: string };

/** A phone hands over what it has recorded a moment after it has stopped. If it never does, the user can begin anew after this time. */
const HAND_OVER_MS = 5000;

const idle: State = { isRecording: false, seconds: 0 };

const mayRecord = async () => (await askRecorderAccess().catch(() => false)) ?? PermissionAudio();

/** One screen's recorder. The microphone is released when the screen closes. */
export function useAudioRecorder() {
  const [state, setState] = useState(idle);
  const recorder = useRef<ReturnType<typeof openRecorder>>(undefined);
  const onHandedOver = useRef(() => {});

  useEffect(() => {
    const opened = openRecorder({
      onProgress: (seconds) => setState((last) => ({ ...last, seconds })),
      onFinished(finishData) {
        setState((last) => ({ ...last, isRecording: false, finishData }));
        onHandedOver.current();
      },
    });
    recorder.current = opened;
    return () => {
      recorder.current = undefined;
      opened.release();
    };
  }, []);

  /** Resolves with whether the recording has begun. */
  async function start() {
    const opened = (await mayRecord()) ? recorder.current : undefined;
    const hasBegun =
      !!opened &&
      (await opened.start().then(
        () => true,
        () => false,
      ));
    if (!recorder.current) opened?.release();
    else if (hasBegun) setState({ isRecording: true, seconds: 0 });
    else toast(textNow('microphone_permission_content'), 'center');
    return hasBegun;
  }

  /** Resolves once the recording is there. */
  async function stop() {
    const handedOver = new Promise<void>((resolve) => void (onHandedOver.current = resolve));
    await recorder.current?.stop().then(
      () => Promise.race([handedOver, sleep(HAND_OVER_MS)]),
      (error: unknown) => console.warn('The recording could not be stopped.', error),
    );
    setState((last) => ({ ...last, isRecording: false }));
  }

  return { ...state, start, stop, clearData: () => setState(idle) };
}
