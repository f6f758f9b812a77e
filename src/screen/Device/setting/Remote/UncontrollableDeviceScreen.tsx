import { AppIcon, hasIcon } from '#/common/display/AppIcon';
import { NotLoaded } from '#/common/page/NotLoaded';
import { failure, isAccepted } from '#/core/request/accepted';
import { useForm } from '#/core/loading/useForm';
import { ServiceApi } from '#/core/request/ServiceApi';
import { numbered } from '#/device/matrix';
import { useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { useTheme } from '#/theme/theme';
import { SettingRowsPage } from '../kit/SettingRows';

/** The name and the icon of a source that the home can't control. Saving either unlinks a device of the home. */
export default function UncontrollableDeviceScreen({ params }: { params: ParamsOf<'UncontrollableDeviceScreen'> }) {
  const t = useText();
  const { theme, size } = useTheme();
  const { deviceId, channelNo } = params;
  const config = useForm(
    async (options) => {
      const { channelList } = await ServiceApi.getVideoMatrixConfig({ deviceId }, options);
      const channel = numbered(channelList)?.find((each) => String(each.channelNo) === String(channelNo));
      if (!channel) throw failure();
      const { channelName = '', iconIndex = '', deviceId: linked } = channel;
      return { channelNo: channel.channelNo, channelName, iconIndex: linked ? '' : iconIndex };
    },
    [deviceId, channelNo],
    { shows: 'settings' },
  );
  if (!config.form) return <NotLoaded loading={config.loading} reload={config.reload} />;
  const { channelName, iconIndex } = config.form;

  const save = async (change: { channelName?: string; iconIndex?: string }) =>
    ServiceApi.modifyVideoMatrixConfig({ bindDeviceId: '', deviceId, ...(await config.newest()), ...change });

  async function chooseIcon() {
    const icons = [
      { iconIndex: 'vm_computer', iconName: t('computer') },
      { iconIndex: 'vm_tv', iconName: t('tv_box') },
      { iconIndex: 'vm_router', iconName: t('set_top_box') },
    ];
    const chosen = await askScreen('CommonIconSelectScreen', { icons, iconIndex });
    if (chosen) await isAccepted(save({ iconIndex: chosen }));
  }

  return (
    <SettingRowsPage
      device={{ uuid: deviceId }}
      source={config}
      groups={[
        {
          rows: [
            {
              kind: 'text',
              as: 'screen',
              icon: 'name_edit',
              title: t('device_name'),
              placeholder: t('enter_device_name'),
              current: channelName,
              value: channelName || t('enter_device_name'),
              write: { service: (name) => save({ channelName: name }) },
            },
            {
              icon: 'name_edit',
              title: t('device_type'),
              value: iconIndex ? undefined : t('select_icon'),
              children: hasIcon(iconIndex) ? <AppIcon name={iconIndex} size={size(48)} color={theme.textDefault} /> : null,
              onPress: () => void chooseIcon(),
            },
          ],
        },
      ]}
    />
  );
}
