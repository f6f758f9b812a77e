export { useTextZoom as useTextScale } from './enlarge';
