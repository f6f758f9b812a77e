import { expect, test, vi } from 'vitest';
import { clipsOf } from '../../simulator/service/clips';
import { onBothPhones } from './app';

const startRecording = vi.fn<() => Promise<void>>(async () => {});
const AudioBridge = { prepareRecordingAtPath: async () => {}, startRecording, stopRecording: async () => {} };
const FilePickerBridge = { pickAudioFile: async () => ({ fileExtension: '.mp3', base64: 'SUQz' }) };
const options = { hardware: { bridges: { AudioBridge, FilePickerBridge } } };

onBothPhones((app) => {
  async function addClip(kind: string) {
    await app.open('MusicFragmentEdit');
    await app.press('button', 'Resource typePlease select');
    await app.press('button', kind);
  }

  test('an audio clip tells its length, plays, and falls silent when its page is left', async () => {
    clipsOf(app.home.world.homes[0]!).push({ id: '7', musicName: 'Bell', musicUrl: 'https://example.com/bell.aac', sourceUploadMethod: 1 });
    await app.open('MusicFragmentEdit', { id: '7' });
    await app.see('00:01:15');
    await app.press('button', 'Play');
    expect(app.all('button', 'Pause')).toHaveLength(1);
    expect(app.hardware.sounding.size).toBe(1);
    await app.press('button', 'Back');
    await expect.poll(() => app.hardware.sounding.size).toBe(0);
  });

  test('a second tap on "Stop" begins no recording, though the phone has yet to hand over the last one', async () => {
    await addClip('Record');
    await app.press('button', 'Record');
    await app.press('button', 'Stop');
    await app.press('button', 'Stop');
    await app.report(['recordingFinished', { base64: 'AAAA' }]);
    await app.find('button', 'Record');
    expect(startRecording).toHaveBeenCalledTimes(1);
  });

  test('a picked file keeps its format, also if the phone names it with a dot', async () => {
    await addClip('Upload file');
    await app.find('button', 'Play');
    const upload = (await app.home.log()).find(({ path }) => path === '/upload/uploadFile');
    expect(upload).toMatchObject({ fields: { suffix: 'mp3' } });
  });
}, options);
