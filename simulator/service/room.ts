import type { Handlers } from '../cloud/handler';

type Kind = [english: string, chinese: string];

const floorKinds: Kind[] = [
  ['Basement', '地下室'],
  ['Ground floor', '一楼'],
  ['Upper floor', '楼上'],
  ['Attic', '阁楼'],
  ['Outdoors', '室外'],
];

const roomKinds: Kind[] = [
  ['Living room', '客厅'],
  ['Bedroom', '卧室'],
  ['Kitchen', '厨房'],
  ['Dining room', '餐厅'],
  ['Bathroom', '卫生间'],
  ['Study', '书房'],
  ['Hall', '玄关'],
  ['Balcony', '阳台'],
];

export const room: Handlers<'room'> = {
  getStructProperties: ({ structType }, { say }) => ({
    properties:
      structType === '1'
        ? floorKinds.map((kind, index) => ({ id: String(101 + index), name: say(...kind) }))
        : roomKinds.map((kind, index) => ({ id: String(201 + index), name: say(...kind), bgIndex: index + 1 })),
  }),
};
