// How each kind of host speaks of the one player: its song, its position, the play commands it takes and the requests it answers.
import { backAudioHosts } from './backAudio';
import { usual, type Dialect } from './dialect';
import { simpleHosts } from './simple';
import { smatekHosts } from './smatek';
import { yodarHosts } from './yodar';

export { pageOf, type Choice } from './dialect';

const dialects: Partial<Record<string, Dialect>> = { ...backAudioHosts, ...simpleHosts, ...smatekHosts, ...yodarHosts };

export const dialectOf = (pageType: string) => dialects[pageType] ?? usual;
