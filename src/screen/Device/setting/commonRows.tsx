// The rows that depend on no kind of device.
import { AppIcon, hasIcon } from '#/common/display/AppIcon';
import { adminOnly } from '#/core/home/rights';
import { getFloorUuidByRoomUuid } from '#/core/home/rooms';
import { checkDeviceStat } from '#/core/home/running';
import { ServiceApi } from '#/core/request/ServiceApi';
import { isAccepted } from '#/core/request/accepted';
import { kindOf } from '#/device/kinds';
import type { textNow } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { selectFloorAndRoom } from '#/screen/Pick/selectFloorAndRoom';
import type { DeviceConfigInfo } from '#/service/device';
import type { DeviceRecord } from '#/service/records';
import { useTheme } from '#/theme/theme';
import { changeCategory, changeType, moveToRoom } from './actions';
import { optionsOf, type Row } from './kit/rows';
import { DEVICE_HIDE_STATUS_OPTIONS, iconColorOf, iconKindOf, normalizeDeviceHideStatus } from './offers';

type Screen = {
  t: typeof textNow;
  device: DeviceRecord;
  info: Partial<DeviceConfigInfo>;
  /** `info` is empty because it could not be loaded. */
  failed: boolean;
};

function OwnIcon({ device }: { device: DeviceRecord }) {
  const { size } = useTheme();
  const icon = device.iconIndex?.toString();
  return <AppIcon name={hasIcon(icon) ? icon : kindOf(device.pageType).look.iconName} size={size(60)} color={iconColorOf(device)} />;
}

export function identityRows({ t, device, info, failed }: Screen): Row[] {
  const deviceId = device.uuid;
  const iconKind = iconKindOf(device);

  async function changeRoom() {
    const defaultValue = { selectedLayer: getFloorUuidByRoomUuid(info.roomId) ?? '', selectedRoom: info.roomId ?? '' };
    const place = await selectFloorAndRoom({ defaultValue, canNull: true });
    if (place) await isAccepted(moveToRoom(deviceId, place.selectedRoom?.uuid ?? ''));
  }

  return [
    {
      kind: 'text',
      as: 'dialog',
      title: t('device_name'),
      prompt: t('combined_modifydevice_name'),
      placeholder: t('enter_device_name'),
      current: info.name,
      write: { service: (name) => ServiceApi.modifyDeviceName({ deviceId, name }) },
      done: [t('modify_success_tip'), 'center'],
    },
    iconKind && {
      title: t('device_icon'),
      children: <OwnIcon device={device} />,
      onPress: () => goTo('SelectLightIcon', { deviceId, type: iconKind }),
    },
    { title: t('room_from'), value: info.roomName, disabled: failed, onPress: adminOnly(changeRoom) },
    {
      kind: 'switch',
      title: t('common_device'),
      current: info.favStatus,
      write: { everybody: (on) => ServiceApi[on === 'true' ? 'favDevice' : 'unFavDevice']({ ids: [deviceId] }) },
    },
    {
      kind: 'choice',
      as: 'cards',
      title: t('hide_device'),
      options: DEVICE_HIDE_STATUS_OPTIONS.map(({ value, label, explain }) => ({
        value: String(value),
        label: t(label),
        explain: t(explain),
      })),
      current: normalizeDeviceHideStatus(info.hideStatus),
      onlyChanges: true,
      write: { service: (hideStatus) => ServiceApi.setDeviceHideStatus({ deviceId, hideStatus }) },
    },
    checkDeviceStat(device.categoryId) && {
      kind: 'switch',
      inverse: true,
      title: t('join_homepage_statistics'),
      current: info.forbidStatStatus,
      write: { service: (forbidden) => ServiceApi.setDeviceForbidStatStatus({ deviceId, status: Number(forbidden === 'true') }) },
    },
  ];
}

export const voiceRows = ({ t, device: { uuid: deviceId }, info }: Screen): Row[] => [
  {
    kind: 'switch',
    title: t('disable_voice'),
    current: info.forbidVoiceStatus,
    write: { service: (on) => ServiceApi.setDeviceForbidVoiceStatus({ deviceId, forbidVoiceStatus: Number(on === 'true') }) },
  },
  { title: t('voice_alias'), onPress: () => goTo('VoiceName', { deviceId }) },
];

export const keyRows = ({ t, device: { uuid: deviceId }, info }: Screen): Row[] => [
  info.canBindRotate && { title: t('bind_knob'), onPress: () => goTo('RotateBindScreen', { deviceId }) },
  info.canBindIncDec && { title: t('self_increase_decrease_bind'), onPress: () => goTo('IncDecBindScreen', { deviceId }) },
];

export function typeRows({ t, device, info }: Screen): Row[] {
  const row = (name: string | undefined, names: Record<string, string> | undefined, change: typeof changeType): Row => ({
    kind: 'choice',
    as: 'wheel',
    title: t('device_category'),
    prompt: t('change_category'),
    value: name || t('change_category'),
    options: optionsOf(names),
    write: { service: (id) => change(device.uuid, id) },
  });
  return [
    info.canChangeCategory && row(info.categoryName, info.mapCategory, changeCategory),
    info.canChangeType && row(info.typeName, info.mapType, changeType),
  ];
}
