import { useState } from 'react';
import { ScrollView } from 'react-native';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { PageBody } from '#/common/page/PageBody';
import { useHeader } from '#/navigation/useHeader';
import { confirmClear } from './confirmClear';
import { NoticeCard } from './NoticeCard';

/** The service has no smart notices yet, and no screen leads here. These samples show what they would look like. */
const samples = [
  { picture: 'home/ai_remind', title: '智能提醒', content: '今天下午有雨，出门记得带伞。' },
  { picture: 'home/ai_suggest', title: '智能推荐', content: '客厅温度偏高，建议打开空调。' },
  { picture: 'home/ai_automatic', title: '自动执行', content: '卧室温度偏高，已打开空调并关闭窗帘。' },
] as const;

export default function AiNoticeScreen() {
  const [cleared, setCleared] = useState(false);
  useHeader({ onRight: async () => (await confirmClear('sure_clear_system_message')) && setCleared(true) });
  if (cleared) return <CommonEmptyView type="common" />;
  return (
    <PageBody>
      <ScrollView>
        {samples.map((sample) => (
          <NoticeCard key={sample.picture} {...sample} time="2025-06-22 14:30" />
        ))}
      </ScrollView>
    </PageBody>
  );
}
