import type { GlyphName } from '#/common/display/AppIcon';
import type { TextKey } from '#/locales/text';
import type { RouteName } from '#/navigation/goTo';

/** The rows of the Mine tab, a card for each group. What is `inHome` offers a new account to create one. */
export const menu = [
  [{ label: '无线设备', glyph: 'mine_wireless', opens: 'WirelessDeviceListScreen', inHome: true }],
  [{ label: 'scene_list', glyph: 'mine_item_scene', opens: 'AllScenePage', inHome: true }],
  [{ label: 'orders_query', glyph: 'mine_item_purchase', opens: 'CallPurchaseLog' }],
  [
    { label: 'voice_management', glyph: 'mine_item_voice', opens: 'VoiceManageScreen', inHome: true },
    { label: 'skill_center', glyph: 'mine_item_skill', opens: 'SkillManageScreen', inHome: true },
  ],
  [
    { label: 'third_platform_auth', glyph: 'mine_item_auth', opens: 'ThirdCloudDeviceSelectAddScreen', inHome: true },
    { label: 'virtual_group_device', glyph: 'mine_item_phone_group', opens: 'GroupDeviceManageScreen', inHome: true },
  ],
  [
    { label: 'after_sale_service', glyph: 'mine_item_after_sales', opens: 'AfterSaleScreen' },
    { label: 'feedback', glyph: 'mine_item_feedback', opens: 'FeedBackScreen' },
  ],
] as const satisfies { label: TextKey; glyph: GlyphName; opens: RouteName; inHome?: true }[][];
