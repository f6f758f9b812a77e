// The image host's animations of the AI modes. They are drawn as SVG, which an image view recognises whatever the file is called.
import type { FastifyInstance } from 'fastify';

const colors = new Map([
  ['auto.gif', '#2DCCFF'],
  ['eco.gif', '#00FFC8'],
  ['comfort.gif', '#FFB650'],
  ['sleep.gif', '#EFA9FF'],
]);

const ring = (radius: number, width: number, opacity: number, from: number, seconds: number) => `
  <circle r="${radius}" fill="none" stroke="url(#fade)" stroke-width="${width}" opacity="${opacity}" transform="rotate(${from})">
    <animateTransform attributeName="transform" type="rotate" from="${from}" to="${from + 360}" dur="${seconds}s" repeatCount="indefinite"/>
  </circle>`;

const animation = (color: string) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-375 -375 750 750">
  <defs>
    <radialGradient id="halo">
      <stop offset="0.3" stop-color="${color}" stop-opacity="0.03"/>
      <stop offset="0.6" stop-color="${color}" stop-opacity="0.2"/>
      <stop offset="1" stop-color="${color}" stop-opacity="0"/>
    </radialGradient>
    <linearGradient id="fade"><stop stop-color="${color}"/><stop offset="1" stop-color="${color}" stop-opacity="0.05"/></linearGradient>
  </defs>
  <circle r="360" fill="url(#halo)"/>${ring(205, 6, 0.9, 60, 14)}${ring(226, 2, 0.5, 200, 23)}${ring(246, 1.5, 0.25, 320, 37)}
</svg>`;

export function serveAiModePictures(app: FastifyInstance) {
  app.get<{ Params: { file: string } }>('/outside/images/app/aircon/:file', ({ params: { file } }, reply) => {
    const color = colors.get(file);
    return color ? reply.type('image/svg+xml').send(animation(color)) : reply.callNotFound();
  });
}
