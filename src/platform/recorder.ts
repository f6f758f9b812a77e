import { bridge } from './bridges';
import { os } from './deviceInfo';
import { onNativeEvent } from './nativeEvents';

export type RecorderEvents = { onProgress: (seconds: number) => void; onFinished: (base64: string) => void };

const settings = {
  SampleRate: 44_100,
  Channels: 2,
  AudioQuality: 'High',
  AudioEncoding: 'aac',
  OutputFormat: 'mpeg_4',
  MeteringEnabled: false,
  MeasurementMode: false,
  AudioEncodingBitRate: 32_000,
  IncludeBase64: true,
  AudioSource: 0,
};

/** On iOS the recorder asks for the microphone itself. Undefined where the app has to. */
export async function askRecorderAccess(): Promise<boolean | undefined> {
  if (os !== 'ios') return undefined;
  const audio = bridge('AudioBridge');
  return audio?.checkAuthorizationStatus ? audio.requestAuthorization?.() : true;
}

/** `start` records into a new file, and rejects if it can't. `release` also ends a running recording. */
export function openRecorder({ onProgress, onFinished }: RecorderEvents) {
  const audio = bridge('AudioBridge');
  let isRecording = false;
  const subscriptions = [
    onNativeEvent('recordingProgress', ({ currentTime }) => Number(currentTime) > 0 && onProgress(Number(currentTime))),
    onNativeEvent('recordingFinished', ({ base64 }) => onFinished(typeof base64 === 'string' ? base64 : '')),
  ];

  async function start() {
    if (!audio) throw new Error('AudioBridge is not available');
    const path = `${os === 'ios' ? audio.NSDocumentDirectoryPath : audio.DocumentDirectoryPath}/quick_audio_${Date.now()}.aac`;
    const { SampleRate, Channels, AudioQuality, AudioEncoding, MeteringEnabled, MeasurementMode, IncludeBase64 } = settings;
    const iosSettings = [SampleRate, Channels, AudioQuality, AudioEncoding, MeteringEnabled, MeasurementMode, IncludeBase64];
    await audio.prepareRecordingAtPath(path, ...(os === 'ios' ? iosSettings : [settings]));
    await audio.startRecording();
    isRecording = true;
  }

  async function stop() {
    if (!isRecording) return;
    isRecording = false;
    await audio?.stopRecording();
  }

  function release() {
    for (const unsubscribe of subscriptions) unsubscribe();
    stop().catch((error: unknown) => console.warn('The recording could not be stopped.', error));
  }

  return { start, stop, release };
}
