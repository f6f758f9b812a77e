import { expect, test, vi } from 'vitest';
import { parseXMLString } from './xml';

function parsed(xml: string) {
  const callback = vi.fn<Parameters<typeof parseXMLString>[1]>();
  parseXMLString(xml, callback);
  return callback.mock.calls;
}

test("a player's answer becomes a tree", () => {
  const xml = `<?xml version="1.0"?><!-- a <note> -->
    <s:Envelope xmlns:s='urn:a&amp;b'>
      <Track>1</Track><Track/><Track id="a>b" >Caf&#233; &#x1F3B5;</Track>
      <Meta>&lt;dc:title&gt;R &amp;amp; B&lt;/dc:title&gt;</Meta>
      <constructor><![CDATA[<&amp;>]]></constructor>
    </s:Envelope>`;
  const envelope = {
    $: { 'xmlns:s': 'urn:a&b' },
    Track: ['1', '', { $: { id: 'a>b' }, _: 'Café 🎵' }],
    Meta: '<dc:title>R &amp; B</dc:title>',
    constructor: '<&amp;>',
  };
  expect(JSON.stringify(parsed(xml))).toBe(JSON.stringify([[null, { 's:Envelope': envelope }]]));
});

test.each(['', 'NOT_IMPLEMENTED', '<a><b></a></b>', '<a>cut', '<a/><a/>', '<a b=c/>', '<!DOCTYPE a [<!ENTITY b "c">]><a>&b;</a>'])(
  '"%s" gives no tree',
  (xml) => expect(parsed(xml)).toEqual([[expect.any(Error)]]),
);
