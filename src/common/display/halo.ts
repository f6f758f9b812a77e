import { gradient } from '#/platform/gradient';

/**
 * A glow as a view's background; its strength is the view's opacity. `color` has six digits. It fills the view unless `shape` says
 * otherwise.
 */
export const halo = (color: string, shape = 'closest-side') =>
  gradient(`radial-gradient(${shape}, ${color}, ${color}73 40%, ${color}1F 70%, ${color}00)`);
