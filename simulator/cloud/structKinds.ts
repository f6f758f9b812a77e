type Kind = { id: string; name: [english: string, chinese: string]; bgIndex?: string; alsoCalled?: string };

export const floorKinds: Kind[] = [
  { id: '101', name: ['Basement', '地下室'] },
  { id: '102', name: ['Ground floor', '一楼'] },
  { id: '103', name: ['Upper floor', '楼上'] },
  { id: '104', name: ['Attic', '阁楼'] },
  { id: '105', name: ['Outdoors', '室外'] },
];

export const roomKinds: Kind[] = [
  { id: '201', name: ['Living room', '客厅'], bgIndex: 'hall', alsoCalled: 'Lounge' },
  { id: '202', name: ['Bedroom', '卧室'], bgIndex: 'bed' },
  { id: '203', name: ['Kitchen', '厨房'], bgIndex: 'cook' },
  { id: '204', name: ['Dining room', '餐厅'], bgIndex: 'din' },
  { id: '205', name: ['Bathroom', '卫生间'], bgIndex: 'wc' },
  { id: '206', name: ['Study', '书房'], bgIndex: 'book' },
  { id: '207', name: ['Hall', '玄关'], bgIndex: 'entry' },
  { id: '208', name: ['Balcony', '阳台'], bgIndex: 'balcony' },
  { id: '209', name: ['Cinema', '影音室'], bgIndex: 'cinema' },
  { id: '210', name: ['Gym', '健身房'], bgIndex: 'fit' },
  { id: '211', name: ['Garage', '车库'], bgIndex: 'car' },
  { id: '212', name: ['Garden', '花园'], bgIndex: 'garden' },
  { id: '213', name: ['Guest room', '客房'], bgIndex: 'guest' },
  { id: '214', name: ['Dressing room', '衣帽间'], bgIndex: 'coat' },
];

/** What a room's name tells of its kind. */
export function kindOfRoom(roomName: string) {
  const kind = roomKinds.find(
    ({ name, alsoCalled }) => roomName === alsoCalled || name.some((each) => roomName.toLowerCase().endsWith(each.toLowerCase())),
  );
  return { propertyId: kind?.id, bgIndex: kind?.bgIndex };
}
