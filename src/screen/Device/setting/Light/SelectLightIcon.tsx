import { useState } from 'react';
import { View } from 'react-native';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { IconGrid } from '#/common/list/IconGrid';
import { toast } from '#/common/overlay/toast';
import { useDevice } from '#/core/home/useDevice';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { iconColorOf } from '../offers';
import { selectIcons } from './selectIcons';

export default function SelectLightIcon({ params: { deviceId, type = 'light' } }: { params: ParamsOf<'SelectLightIcon'> }) {
  const t = useText();
  const { theme } = useTheme(colors);
  const device = useDevice(deviceId);
  const leave = useLeave();
  const oneAtATime = useOneAtATime();
  const [tapped, setTapped] = useState<string>();

  async function change(iconIndex: string) {
    setTapped(iconIndex);
    if (!(await isAccepted(ServiceApi.changeIconIndex({ deviceId, iconIndex })))) return setTapped(undefined);
    toast(t('modify_success_tip'));
    leave();
  }

  const icons = selectIcons[Object.hasOwn(selectIcons, type) ? type : 'light'];
  return (
    <View style={{ flex: 1, backgroundColor: theme.background2 }}>
      <IconGrid
        name={t('select_icon')}
        icons={icons.map(([label, icon]) => ({ icon, label: t(label) }))}
        chosen={tapped ?? device.iconIndex?.toString()}
        color={(device.pageType && iconColorOf(device)) || theme.usualIcon}
        onPress={({ icon }) => oneAtATime(() => change(icon))}
      />
    </View>
  );
}
