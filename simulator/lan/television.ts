import { isOn, membersOf, towards, type Behaviour, type State } from '../device/behaviour';
import { stateOf } from '../state';
import type { LanDevice } from '.';
import { withStatus } from './response';

/** What a TV knows of itself and its functions don't report. */
const tvOf = stateOf((_device: State) => ({
  outputs: [
    { target: 'speaker', volume: 24, mute: false, minVolume: 0, maxVolume: 100 },
    { target: 'headphone', volume: 10, mute: false, minVolume: 0, maxVolume: 50 },
  ],
  input: 'extInput:hdmi?port=1',
  led: 'SimpleResponse',
  powerSaving: 'off',
  speakers: { tvPosition: 'tableTop', subwooferLevel: '12', subwooferFreq: '10', subwooferPhase: 'normal', subwooferPower: 'on' } as Record<
    string,
    string
  >,
}));

const inputs = [
  { uri: 'extInput:hdmi?port=1', title: 'HDMI 1' },
  { uri: 'extInput:hdmi?port=2', title: 'HDMI 2' },
  { uri: 'extInput:component?port=1', title: 'Component' },
];

const apps = ['Cinema', 'Concerts', 'Weather', 'Radio', 'Photos'].map((title) => ({ title, uri: `app://${title.toLowerCase()}` }));

const VOLUME_KEYS: Record<string, number> = { '030': 1, '031': -1 };

const textOf = (value: unknown) => (typeof value === 'string' ? value : '');

export const televisionBehaviour: Behaviour = (device, write) => {
  if (!write) return { values: {} };
  const tv = tvOf(device);
  const members = membersOf(write.funVal);
  const { target, value, mode, uri, currentValue } = members;
  const output = tv.outputs.find((each) => each.target === target);
  const step = write.funNo === 'keyclick' && VOLUME_KEYS[write.funVal];
  if (step) for (const each of tv.outputs) each.volume = towards(each.volume, step > 0 ? each.maxVolume : each.minVolume, 1);
  if (write.funNo === 'vol' && output) output.volume = Number(value);
  if (write.funNo === 'mute') for (const each of tv.outputs) each.mute = isOn(write.funVal);
  if (write.funNo === 'source') tv.input = textOf(uri);
  if (write.funNo === 'led') tv.led = textOf(mode);
  if (write.funNo === 'electricity') tv.powerSaving = textOf(mode);
  if (write.funNo === 'speakerconfig') tv.speakers[textOf(target)] = textOf(currentValue);
  return { values: {} };
};

/** What its owner has typed in on the TV. The home may know another. A TV without a key in its properties asks for none. */
export const TV_KEY = 'tv-4821';

type Answers = Record<string, (device: State) => object>;

/** One path for each of its services. A wrong key is refused. */
const service =
  (answers: Answers): LanDevice['paths'][string] =>
  (device, { headers, body }) => {
    if (device.properties.password && headers['x-auth-psk'] !== TV_KEY) return withStatus(403, { error: [403, 'Forbidden'] });
    const { method, id } = membersOf(body);
    const answer = answers[textOf(method)];
    return answer ? { id, result: [answer(device)] } : { id, error: [12, 'No Such Method'] };
  };

const none = () => ({});

export const television: LanDevice = {
  port: 80,
  paths: {
    '/sony/audio': service({
      getVolumeInformation: (device) => tvOf(device).outputs,
      getSpeakerSettings: (device) => Object.entries(tvOf(device).speakers).map(([target, currentValue]) => ({ target, currentValue })),
      getSoundSettings: none,
    }),
    '/sony/avContent': service({
      getCurrentExternalInputsStatus: (device) => inputs.map((input) => ({ ...input, status: input.uri === tvOf(device).input })),
    }),
    '/sony/system': service({
      getLEDIndicatorStatus: (device) => ({ mode: tvOf(device).led }),
      getPowerSavingMode: (device) => ({ mode: tvOf(device).powerSaving }),
    }),
    '/sony/appControl': service({ getApplicationList: () => apps }),
    '/sony/video': service({ getPictureQualitySettings: none }),
  },
};
