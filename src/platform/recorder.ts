import { File } from 'expo-file-system';
import { bridge, type AndroidRecording, type Bridges, type IosRecording } from './bridges';
import { os } from './deviceInfo';
import { onNativeEvent } from './nativeEvents';

export type RecorderEvents = { onProgress: (seconds: number) => void; onFinished: (base64: string) => void };

const settings: AndroidRecording = {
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

/** Whether the microphone may be used. Undefined where the app has to ask for it; on iOS the recorder does that itself. */
export async function askRecorderAccess(): Promise<boolean | undefined> {
  if (os !== 'ios') return undefined;
  const audio = bridge('AudioBridge');
  if (!audio) return (await (await import('expo-audio')).requestRecordingPermissionsAsync()).granted;
  return audio.checkAuthorizationStatus ? audio.requestAuthorization?.() : true;
}

type Device = { start: () => Promise<unknown>; stop: () => Promise<unknown>; release: () => void };

function hostRecorder(audio: Bridges['AudioBridge'], { onProgress, onFinished }: RecorderEvents): Device {
  const subscriptions = [
    onNativeEvent('recordingProgress', ({ currentTime }) => Number(currentTime) > 0 && onProgress(Number(currentTime))),
    onNativeEvent('recordingFinished', ({ base64 }) => onFinished(typeof base64 === 'string' ? base64 : '')),
  ];
  return {
    async start() {
      const path = `${os === 'ios' ? audio.NSDocumentDirectoryPath : audio.DocumentDirectoryPath}/quick_audio_${Date.now()}.aac`;
      const { SampleRate, Channels, AudioQuality, AudioEncoding, MeteringEnabled, MeasurementMode, IncludeBase64 } = settings;
      const iosSettings: IosRecording = [
        SampleRate,
        Channels,
        AudioQuality,
        AudioEncoding,
        MeteringEnabled,
        MeasurementMode,
        IncludeBase64,
      ];
      await audio.prepareRecordingAtPath(path, ...(os === 'ios' ? iosSettings : [settings]));
      await audio.startRecording();
    },
    stop: () => audio.stopRecording(),
    release: () => subscriptions.forEach((unsubscribe) => unsubscribe()),
  };
}

const PROGRESS_MS = 250;

/** For an app without the host's recorder. */
function libraryRecorder({ onProgress, onFinished }: RecorderEvents): Device {
  let timer: ReturnType<typeof setInterval> | undefined;
  let running: { stop: () => Promise<void>; uri: string | null } | undefined;
  return {
    async start() {
      const { AudioModule, RecordingPresets, setAudioModeAsync } = await import('expo-audio');
      await setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true });
      const { ios, android, web: _, ...shared } = { ...RecordingPresets.HIGH_QUALITY, bitRate: settings.AudioEncodingBitRate };
      const recorder = new AudioModule.AudioRecorder({ ...shared, ...(os === 'ios' ? ios : android) });
      await recorder.prepareToRecordAsync();
      recorder.record();
      running = recorder;
      timer = setInterval(() => onProgress(recorder.currentTime), PROGRESS_MS);
    },
    async stop() {
      clearInterval(timer);
      await running?.stop();
      onFinished(running?.uri ? await new File(running.uri).base64() : '');
    },
    release: () => clearInterval(timer),
  };
}

/** `start` records into a new file, and rejects if it can't. `release` also ends a running recording. */
export function openRecorder(events: RecorderEvents) {
  const audio = bridge('AudioBridge');
  const device = audio ? hostRecorder(audio, events) : libraryRecorder(events);
  let isRecording = false;

  async function start() {
    await device.start();
    isRecording = true;
  }

  async function stop() {
    if (!isRecording) return;
    isRecording = false;
    await device.stop();
  }

  function release() {
    device.release();
    stop().catch((error: unknown) => console.warn('The recording could not be stopped.', error));
  }

  return { start, stop, release };
}
