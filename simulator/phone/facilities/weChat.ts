import { charge } from '../../pay';
import type { Simulation } from '../../simulation';
import { choice, type Behaviour } from '../facility';
import type { Phone } from '../phone';

const CANCELLED = -2;

/** WeChat's payment sheet, and how soon the service books what it has taken. */
export const weChat = {
  settings: {
    payment: choice('On the payment sheet', ['pays', 'The user pays'], ['cancels', 'The user cancels'], ['fails', 'It fails to open']),
    bookedAfter: choice('The payment is booked', ['0', 'At once'], ['5', 'After 5 s'], ['60', 'After 60 s'], ['Infinity', 'Never']),
  },
  start: (phone: Phone, { world }: Simulation): Behaviour => ({
    bridges: {
      WeChatBridge: {
        pay: {
          args: 'request',
          async run({ prepayId }) {
            const { payment, bookedAfter } = phone.state;
            if (payment === 'fails' || (payment === 'pays' && !charge(world, prepayId, Number(bookedAfter)))) throw new Error('No payment');
            return { errCode: payment === 'pays' ? 0 : CANCELLED };
          },
        },
      },
    },
  }),
};
