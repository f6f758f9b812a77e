import { bridge } from '#/platform/bridges';
import { mainRoutes } from './routes';
import type { RouteRow } from './row';

const cancelWidget = () => bridge('ActivityBridge')?.finishWidgetConfigureActivity?.('0');
const closeSettings = () => bridge('ActivityBridge')?.finishDoorAccessConfigActivity?.('0');

/** The stack of the second window, which sets up one widget or one device. */
export const configRoutes = {
  AddSceneScreen: { title: mainRoutes.AddSceneScreen.title },
  CommonFilterSelectScreen: {
    ...mainRoutes.CommonFilterSelectScreen,
    left: { press: ({ onBack }) => (typeof onBack === 'function' ? onBack() : closeSettings()) },
  },
  DeviceSetting: { title: ['fixed', 'combined_device_setting'], left: { press: closeSettings } },
  VoiceName: { title: ['present', '语音别名设置'] },
  CallPurchaseLog: { ...mainRoutes.CallPurchaseLog, right: mainRoutes.CallPurchaseLog.right.slice(1) },
  WidgetConfigureScreen: {
    title: ['fixed', 'widget_configure'],
    left: { text: 'cancel', press: cancelWidget },
    right: [{ text: 'ok', press: cancelWidget }],
  },
  GroupWidgetEditScreen: {},
  WidgetCardSelectScreen: {},
  YsDoorAccessCardEditScreen: { title: ['fixed', 'combined_add_user'] },

  ModifyParamScreen: mainRoutes.ModifyParamScreen,
  DeviceLog: mainRoutes.DeviceLog,
  DeviceScene: mainRoutes.DeviceScene,
  DragSortableScreen: mainRoutes.DragSortableScreen,
  DeviceSnapShotScreen: mainRoutes.DeviceSnapShotScreen,
  LightRoomSelect: mainRoutes.LightRoomSelect,
  ConditionTypeListScreen: mainRoutes.ConditionTypeListScreen,
  AutoSceneConditionSelectScreen: mainRoutes.AutoSceneConditionSelectScreen,
  AutoSceneLimitTimeSelectScreen: mainRoutes.AutoSceneLimitTimeSelectScreen,
  WeatherConditionScreen: mainRoutes.WeatherConditionScreen,
  SendMessageScreen: mainRoutes.SendMessageScreen,
  LightConditionScreen: mainRoutes.LightConditionScreen,
  AddTempleteScreen: mainRoutes.AddTempleteScreen,
  TempFormDetailScreen: mainRoutes.TempFormDetailScreen,
  SceneIconSelectScreen: mainRoutes.SceneIconSelectScreen,
  CombineCurain: mainRoutes.CombineCurain,
  AkuvoxSecret: mainRoutes.AkuvoxSecret,
  ShareSecret: mainRoutes.ShareSecret,
  AddSecret: mainRoutes.AddSecret,
  SceneLogScreen: mainRoutes.SceneLogScreen,
  CallMessageScreen: mainRoutes.CallMessageScreen,
  CallPurchaseScreen: mainRoutes.CallPurchaseScreen,
  PayResult: mainRoutes.PayResult,
} satisfies Record<string, RouteRow>;
