import { toast } from '#/common/ask/toast';
import { Button } from '#/common/Button';
import { Sample } from '../Sample';

export default function Buttons() {
  return (
    <Sample name="Button">
      <Button label="Save" onPress={() => toast('Saved')} />
    </Sample>
  );
}
