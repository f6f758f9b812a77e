import { toast } from '#/common/ask/toast';
import { Button } from '#/common/Button';
import { Sample } from '../Sample';

const kinds = ['main', 'quiet', 'danger', 'next', 'login'] as const;

export default function Buttons() {
  return (
    <>
      <Sample name="Button, by kind">
        {kinds.map((kind) => (
          <Button key={kind} kind={kind} label={kind} onPress={() => toast(kind)} />
        ))}
      </Sample>
      <Sample name="Button, small and dimmed">
        <Button small label="small" onPress={() => toast('small')} />
        <Button dimmed disabled label="dimmed" onPress={() => toast('dimmed')} />
      </Sample>
    </>
  );
}
