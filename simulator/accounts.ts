/** The people who live in the simulated home when it starts. */
export const demoAccounts = [
  { memberId: '1001', phone: '13800000001', password: 'demo1234', nickName: 'Mara' },
  { memberId: '1002', phone: '13800000002', password: 'demo1234', nickName: 'Jonas' },
  { memberId: '1003', phone: '13800000003', password: 'demo1234', nickName: 'Lena' },
  { memberId: '1004', phone: '13800000004', password: 'demo1234', nickName: 'Noor' },
] as const;
