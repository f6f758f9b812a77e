import { useEffect, useState } from 'react';
import { SettingList } from '#/common/list/SettingList';
import { choose } from '#/common/overlay/choose';
import { toast } from '#/common/overlay/toast';
import { getHomeId } from '#/core/account/session';
import { chooseGesture, gestureNames, getHomeDisplay, readDisplay, setHomeDisplay, type GestureField } from '#/core/home/homeDisplay';
import { getAllHomeState, useAllHomeState } from '#/core/storage/settings';
import { useText, type TextKey } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { RecommendRow } from './settingRows';

/** How the Home tab presents the home that was current when this screen opened. */
export default function HomeSettingScreen({ params }: { params: ParamsOf<'HomeSettingScreen'> }) {
  const styles = useStyles();
  const t = useText();
  const [homeId] = useState(getHomeId);
  const display = readDisplay(useAllHomeState(homeId));

  useEffect(() => {
    if (!getAllHomeState(homeId)) setHomeDisplay(homeId, getHomeDisplay(homeId));
  }, [homeId]);

  const gestures = gestureNames.map(([value, name]) => ({ value, label: t(name) }));

  async function askGesture(title: string, field: GestureField) {
    const gesture = await choose(title, gestures);
    if (!gesture) return;
    const { next, notice } = chooseGesture(getHomeDisplay(homeId), field, gesture);
    setHomeDisplay(homeId, next);
    if (notice) toast(t(notice));
  }

  const gestureRow = (title: TextKey, field: GestureField) => ({
    title: t(title),
    titleStyle: styles.indented,
    value: gestures.find(({ value }) => value === display[field])?.label,
    onPress: () => askGesture(t(title), field),
  });
  const switchRow = (title: TextKey, field: 'homeState' | 'homeAiBanner') => ({
    title: t(title),
    toggle: { value: display[field], onChange: (on: boolean) => setHomeDisplay(homeId, { ...getHomeDisplay(homeId), [field]: on }) },
  });
  const stateBar = [
    switchRow('whole_house_state_bar', 'homeState'),
    gestureRow('combined_control_device', 'controlMode'),
    gestureRow('combined_look_up_detail', 'detailMode'),
  ];
  return (
    <SettingList
      groups={[
        params.settingInfo?.showMainPageRecom && { rows: [<RecommendRow key="recommend" />] },
        { rows: stateBar },
        { rows: [switchRow('欢迎语', 'homeAiBanner')] },
      ]}
    />
  );
}

const useStyles = makeStyles((_, size) => ({ indented: { marginLeft: size(20) } }));
