import { ModeTile, Premium } from './Premium';

export default function KavraFridgeDorvo() {
  return (
    <Premium>
      <ModeTile funNo="preservation" title="AI果蔬增养" />
      <ModeTile funNo="cool" title="rapid_cool" />
      <ModeTile funNo="freeze" title="rapid_frozen" />
    </Premium>
  );
}
