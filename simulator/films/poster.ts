import { films } from './catalogue';

const hue = (id: number, turn: number, light: number) => `hsl(${(id * 47 + turn) % 360} 42% ${light}%)`;

/** A film's poster: a sky, a moon and two ranges of hills, in colours of its own. */
export function posterOf(id: number) {
  if (!films[id - 1]) return undefined;
  const moonX = 50 + ((id * 31) % 120);
  const moonY = 50 + ((id * 17) % 90);
  const ridge = 150 + ((id * 23) % 60);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 214 300" width="214" height="300">
<defs><linearGradient id="s" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${hue(id, 0, 22)}"/><stop offset="1" stop-color="${hue(id, 40, 62)}"/></linearGradient></defs>
<path fill="url(#s)" d="M0 0h214v300H0z"/>
<circle cx="${moonX}" cy="${moonY}" r="${14 + (id % 5) * 5}" fill="${hue(id, 60, 88)}"/>
<path fill="${hue(id, 20, 34)}" d="M0 ${ridge}Q${moonX} ${ridge - 60} 120 ${ridge + 10}T214 ${ridge - 20}V300H0z"/>
<path fill="${hue(id, 10, 18)}" d="M0 ${ridge + 60}Q70 ${ridge + 10} 130 ${ridge + 55}T214 ${ridge + 40}V300H0z"/>
</svg>`;
}
