// One line joins the settings routes of a device family. Both windows have all of these routes.
export { routes as DeviceSettings } from '#/screen/Device/setting/routes';
export { routes as ApplianceSettings } from '#/screen/Device/setting/Appliance/routes';
export { routes as BedSettings } from '#/screen/Device/setting/Bed/routes';
export { routes as ClimateSettings } from '#/screen/Device/setting/Climate/routes';
export { routes as CurtainSettings } from '#/screen/Device/setting/Curtain/routes';
export { routes as IntercomSettings } from '#/screen/Device/setting/Intercom/routes';
export { routes as LightSettings } from '#/screen/Device/setting/Light/routes';
export { routes as MusicSettings } from '#/screen/Device/setting/Music/routes';
export { routes as RemoteSettings } from '#/screen/Device/setting/Remote/routes';
export { routes as SecuritySettings } from '#/screen/Device/setting/Security/routes';
export { routes as WallPanelSettings } from '#/screen/Device/setting/WallPanel/routes';
