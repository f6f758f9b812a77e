import { expect, test } from 'vitest';
import { utteranceOf } from './recognition';

test.each([
  ['android', { status: 'finishsuc', content: 'Hello', recordFile: 'a' }, { msg: 'Hello', data: 'a', suffix: 'pcm' }],
  ['ios', { status: 5, data: { results_recognition: ['Hello', 'Yellow'] }, recordFile: '' }, { msg: 'Hello', suffix: 'mp3' }],
  ['android', { status: 'partial', content: 'Hel' }, undefined],
  ['android', { status: 'finishsuc', content: ' ' }, undefined],
  ['ios', { status: 4, data: { results_recognition: ['Hel'] } }, undefined],
  ['ios', { status: 5, data: 'broken' }, undefined],
])('on %s, %j', (os, payload, utterance) => expect(utteranceOf(payload, os)).toEqual(utterance));
