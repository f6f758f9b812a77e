import { expect, test, vi } from 'vitest';
import { onBothPhones } from './app';

onBothPhones((app, os) => {
  async function pressScan(grantsCamera: boolean) {
    Object.assign(app.hardware, { grantsCamera, hasCamera: false });
    await app.open('Mine');
    await app.press('button', 'Scan');
  }

  test('the system asks for the camera before the scanner opens', async () => {
    await pressScan(true);
    await expect.poll(() => app.lastLogged('click')).toMatchObject({ page: 'ScanScreen' });
    expect(app.hardware.hasCamera).toBe(true);
  });

  test.runIf(os === 'android')('why the app asks for the camera is on the screen before the question stops all drawing', async () => {
    const seen = vi.fn<(texts: string[]) => void>();
    app.hardware.onQuestion = () => seen(app.texts());
    await pressScan(true);
    await expect.poll(() => seen.mock.calls[0]?.[0]).toContain('Camera Permission');
  });

  test("a gateway's serial number is read from the barcode on its back", async () => {
    app.hardware.hasCamera = true;
    await app.open('AddGatewayScreen');
    await app.press('button', 'I have reset it');
    await app.press('button', 'Scan');
    await app.showCode('code128', 'QGW20260000002');
    await app.see('Enter the barcode');
    expect((await app.find('textbox')).props.text).toBe('QGW20260000002');
  });

  test('a user who refuses is told how to allow it, and gets no scanner', async () => {
    await pressScan(false);
    await app.see('Camera permission not opened');
    expect(await app.lastLogged('click')).toMatchObject({ page: 'Mine' });
  });
});
