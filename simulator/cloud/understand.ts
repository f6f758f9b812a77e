// The few sentences that the voice service understands.
import { CategoryEnum } from '#/service/kinds';
import { roomsOf, type Device, type Home, type Scene } from '../world';

export type Wish = { scene: Scene } | { devices: Device[]; on: boolean };

const ON = /\b(?:turn|switch) on\b|\bopen\b|打开|开启/;
const OFF = /\b(?:turn|switch) off\b|\bclose\b|关闭|关掉/;

/** Of two wishes in one sentence only one would be carried out, and of "don't" the opposite. */
const TOO_MUCH = /\b(?:and|but|except|not|don['’]t)\b|不要|别|除了/;

const deviceNames = ({ name, aliases = [] }: Device) => [name, ...aliases];
const sceneNames = ({ sceneName, aliases = [] }: Scene) => [sceneName, ...aliases];

/** A room may be called "Kitchen and pantry", and a scene "Do not disturb". */
const withoutNames = (sentence: string, home: Home) =>
  [...roomsOf(home).map(({ structName }) => structName), ...home.devices.flatMap(deviceNames), ...home.scenes.flatMap(sceneNames)]
    .map((name) => name.toLowerCase())
    .filter((name) => TOO_MUCH.test(name))
    .reduce((left, name) => left.replaceAll(name, ''), sentence);

const groups: [RegExp, string][] = [
  [/\b(?:lights|lamps)\b|灯/, CategoryEnum.light],
  [/\bcurtains\b|窗帘/, CategoryEnum.curtain],
  [/\bair condition|空调/, CategoryEnum.air_con],
];

/** Those with the longest name that the sentence holds: "floor lamp" rather than "lamp". */
function named<Thing>(sentence: string, things: Thing[], namesOf: (thing: Thing) => string[]) {
  const heard = (thing: Thing) => Math.max(0, ...namesOf(thing).map((name) => (sentence.includes(name.toLowerCase()) ? name.length : 0)));
  const longest = Math.max(1, ...things.map(heard));
  return things.filter((thing) => heard(thing) === longest);
}

function devicesMeant(sentence: string, home: Home) {
  const [room] = named(sentence, roomsOf(home), ({ structName }) => [structName]);
  const candidates = home.devices.filter(({ roomId }) => !room || roomId === room.structId);
  const byName = /\ball\b|所有|全部/.test(sentence) ? [] : named(sentence, candidates, deviceNames);
  const [, category] = groups.find(([words]) => words.test(sentence)) ?? [];
  return byName.length ? byName : candidates.filter(({ categoryId }) => category && categoryId === category);
}

/** What is kept from voice control is never meant. */
export function understand(said: string, home: Home): Wish | undefined {
  const sentence = said.toLowerCase();
  if (TOO_MUCH.test(withoutNames(sentence, home))) return undefined;
  const on = ON.test(sentence);
  if (on || OFF.test(sentence)) {
    const devices = devicesMeant(sentence, home).filter(({ forbidVoice }) => !forbidVoice);
    return devices.length ? { devices, on } : undefined;
  }
  const manual = home.scenes.filter(({ clientClick, forbidVoice }) => clientClick === 1 && !forbidVoice);
  const [scene] = named(sentence, manual, sceneNames);
  return scene && { scene };
}
