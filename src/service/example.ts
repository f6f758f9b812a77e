// What the simulated home answers where it has no state. The app never imports examples.
import type { families } from '.';
import type { AnswerOf, Row } from './row';
import type { Candidate } from './shapes';

type Families = typeof families;

export type Examples<Family extends keyof Families> = {
  [Name in keyof Families[Family]]?: Families[Family][Name] extends Row ? AnswerOf<Families[Family][Name]> : never;
};

export const lamp = { uuid: '801', name: 'Reading lamp', desc: 'Study', categoryId: '10' } satisfies Candidate;
export const sensor = { uuid: '802', name: 'Climate sensor', desc: 'Bedroom', categoryId: '3' } satisfies Candidate;
export const relay = { uuid: '803', name: 'Valve relay', desc: 'Hall', categoryId: '15' } satisfies Candidate;
export const scene = { uuid: '804', name: 'Film night', iconIndex: 'leisuretime' } satisfies Candidate;
