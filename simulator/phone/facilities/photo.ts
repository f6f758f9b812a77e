import { choice } from '../facility';

export const photo = {
  settings: {
    /** What the user takes with the camera or picks from the album. A picture arrives as a JPEG of 750 by 420, named like "garden.jpg". */
    photo: choice(
      'Next photo',
      ['ask', 'The browser asks'],
      ['garden', 'A garden'],
      ['pool', 'A pool'],
      ['cancel', 'The user cancels'],
      ['fail', 'The picker fails'],
    ),
  },
};
