export { useTextZoom as useTextScale } from './textZoom';
