import { freeText, type Behaviour } from '../facility';
import type { Phone } from '../phone';

const RECORDING = 'UklGRiQAAABXQVZF';

/** The event that ends a recognition, as each system words it. */
function resultOf(os: string, sentence: string) {
  if (os === 'ios') return sentence ? { status: 5, recordFile: RECORDING, data: { results_recognition: [sentence] } } : { status: 8 };
  return sentence ? { status: 'finishsuc', recordFile: RECORDING, content: sentence } : { status: 'finisherror' };
}

export const speech = {
  settings: { speech: freeText('Sentence that is heard', 'Turn on the floor lamp') },
  start(phone: Phone): Behaviour {
    let recording = false;
    return {
      bridges: {
        BaiduSDKBridge: {
          init: { run: (done) => done() },
          start: {
            run(done, fail) {
              recording = phone.state.microphone !== 'refused';
              (recording ? done : fail)();
            },
          },
          stop: {
            run(done, fail) {
              if (!recording) return fail();
              recording = false;
              done();
              phone.sendEvent('speakStatus', resultOf(phone.state.os, phone.state.speech.trim()));
            },
          },
          cancel: {
            run(done) {
              recording = false;
              done();
            },
          },
        },
      },
    };
  },
};
