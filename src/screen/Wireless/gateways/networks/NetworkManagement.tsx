import { BasePage } from '#/common/page/BasePage';
import { useText } from '#/locales/text';
import { NetworkList } from './NetworkList';

export default function NetworkManagement() {
  const t = useText();
  return (
    <BasePage headerTitle={t('网络管理')}>
      <NetworkList />
    </BasePage>
  );
}
