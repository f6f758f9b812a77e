import type { FastifyInstance } from 'fastify';
import { webPage } from './webPage';

const pages = {
  '/appwap/protocol.html': {
    title: 'Service agreement',
    sections: {
      'A simulated home':
        'This service stands in for the real one. Its homes and people are made up, and nothing you do here reaches a real device.',
      'Your account': 'Register with any phone number or e-mail address. No message is sent: the code shows on the operator page.',
      'Sharing a home': 'Whoever you invite can see and control the home. Administrators can also invite and remove members.',
      'How long it lasts': 'Everything returns to its beginning when the service starts again.',
    },
  },
  '/appwap/secret.html': {
    title: 'Privacy policy',
    sections: {
      'What is kept': 'Your phone number or e-mail address, your name and picture, your homes, and a short log of what the app asked.',
      'Where it is kept': 'In the memory of the computer that runs this simulated home. Nothing is written to its disk or sent elsewhere.',
      'Who can see it': 'Whoever can open the operator page. Please do not use a password that you use anywhere else.',
      'Deleting it': 'Delete your account in the app, or stop the service.',
    },
  },
};

const html = (title: string, sections: Record<string, string>) =>
  webPage(
    title,
    Object.entries(sections)
      .map(([heading, words]) => `<h2>${heading}</h2><p>${words}</p>`)
      .join('\n'),
  );

export function serveAgreements(app: FastifyInstance) {
  for (const [path, { title, sections }] of Object.entries(pages))
    app.get(path, (_request, reply) => reply.type('text/html; charset=utf-8').send(html(title, sections)));
}
