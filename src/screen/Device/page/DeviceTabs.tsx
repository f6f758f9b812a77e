import type { ReactNode } from 'react';
import { onDemand } from '#/common/page/onDemand';
import { Pager } from '#/common/page/Pager';
import { TabBar } from '#/common/page/TabBar';
import { kindOf } from '#/device/kinds';
import { hasStatistics, pageOf } from '#/device/page';
import { useText } from '#/locales/text';
import { usePageDevice } from './context';
import { Panel } from './Panel';

const SceneSection = onDemand(async () => (await import('./scenes/SceneSection')).SceneSection);

const TimersSection = onDemand(async () => (await import('./timers/TimersSection')).TimersSection);
const StatisticsSection = onDemand(async () => (await import('./statistics/StatisticsSection')).StatisticsSection);
const Journal = onDemand(async () => (await import('./log/Journal')).default);

type Tab = 'device' | 'scene_list' | 'timing' | 'statistics' | 'log';

/** By the key of its title. */
const sections: Record<Tab, (inFront: boolean) => ReactNode> = {
  device: () => <ControlTab />,
  scene_list: () => <SceneSection />,
  timing: () => <TimersSection />,
  statistics: () => <StatisticsSection />,
  log: (inFront) => <Journal frontTag={inFront} />,
};

const ControlTab = () => <Panel name={pageOf(usePageDevice()).panel} />;

type Props = { index: number; onIndex: (index: number) => void; swipes: boolean; /** Only scenes and log. */ short: boolean };

export function DeviceTabs({ index, onIndex, swipes, short }: Props) {
  const t = useText();
  const { categoryId, pageType, hasBg } = usePageDevice();
  const tabs: Tab[] = short ? ['scene_list', 'log'] : ['device', 'scene_list', hasStatistics(categoryId) ? 'statistics' : 'timing', 'log'];
  return (
    <>
      <TabBar spread names={tabs.map((tab) => t(tab))} index={index} onIndex={onIndex} coloredPage={hasBg} />
      <Pager
        count={tabs.length}
        index={index}
        onIndex={onIndex}
        swipes={swipes && !kindOf(pageType).flags.includes('noSwipe')}
        page={(each) => sections[tabs[each]!](each === index)}
      />
    </>
  );
}
