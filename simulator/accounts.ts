/** The people who live in the simulated home when it starts. */
export const demoAccounts = [
  { memberId: '1001', phone: '13800000001', password: 'demo1234', nickName: 'Mara' },
  { memberId: '1002', phone: '13800000002', password: 'demo1234', nickName: 'Jonas' },
] as const;
