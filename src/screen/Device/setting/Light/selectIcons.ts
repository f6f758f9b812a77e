import type { GlyphName } from '#/common/display/AppIcon';
import type { TextKey } from '#/locales/text';
import type { IconKind } from '../offers';

/** The icons that a device may be given, in the rows in which they are shown. One label may stand for two icons. */
// prettier-ignore
export const selectIcons: Record<IconKind, readonly [label: TextKey, icon: GlyphName][]> = {
  light: [
    ['ordinary_light', 'list_block_light'], ['dimmer', 'list_block_dim_light'], ['SelectLightIcon_sjd', 'list_block_pendant_light'], ['ceiling_lamp', 'list_block_ceil_light'],
    ['downlight', 'list_block_down_light'], ['SelectLightIcon_ybd', 'list_block_wall_light'], ['floor_lamp', 'list_block_floor_light'], ['bedside_lamp', 'list_block_bedside_light'],
    ['SelectLightIcon_td', 'list_block_read_light'], ['light_strip', 'list_block_belt_light'], ['SelectLightIcon_lfd', 'list_block_lawn_light'], ['starlight_lamp', 'list_block_starlight'],
    ['mirror_front_lamp', 'list_block_mirrorlight'], ['led_lamp', 'list_block_ledlight'], ['spotlight', 'list_block_backlight'], ['chandelier', 'list_block_spotlight'],
    ['wall_lamp', 'list_block_wall_light_new'], ['street_lamp', 'list_block_streetlight'], ['fluorescent_lamp', 'list_block_fluorescentlight'], ['panel_lamp', 'list_block_panellight'],
    ['ceiling_fan_lamp', 'list_block_ceilfanlight'], ['mood_lamp', 'list_block_moodlight'], ['track_lamp', 'list_block_tracklight'], ['night_lamp', 'list_block_nightlight'],
    ['pendant_lamp', 'list_block_pendantlight'], ['skylight_lamp', 'list_block_skylight'], ['grow_lamp', 'list_block_growlight'], ['infrared_lamp', 'list_block_infraredlight'],
    ['uv_lamp', 'list_block_uvlight'], ['solar_lamp', 'list_block_solarlight'], ['emergency_lamp', 'list_block_emergencylight'], ['fresh_lamp', 'list_block_freshlight'],
    ['landscape_lamp', 'list_block_landscapelight'], ['meteor_lamp', 'list_block_zy_startlight'], ['mood_lamp', 'list_block_zy_moodlight'], ['led_lamp', 'list_block_zy_ledlight'],
    ['lighting_lamp', 'list_block_zy_light'],
  ],
  self: [
    ['rf_fan', 'list_block_fan_rf'], ['rf_rice_cooker', 'list_block_cook_rf'], ['rf_humidifier', 'list_block_humidifier_rf'], ['rf_water_heater', 'list_block_water_ri'],
    ['rf_camera', 'list_block_camera_rf'], ['rf_alarm', 'list_block_security_alert_rf'], ['rf_projector_screen', 'list_block_screen_rf'], ['rf_power', 'list_block_socket_rf'],
    ['rf_water_dispenser', 'list_block_water_rf'], ['rf_curtain', 'category_curtain_ri'], ['rf_light', 'list_block_light_rf'], ['rf_spotlight', 'list_block_spot_light_rf'],
    ['rf_light_strip', 'list_block_belt_light_rf'], ['rf_starlight_lamp', 'list_block_star_light_rf'], ['rf_pendant_lamp', 'list_block_pendant_light_rf'], ['rf_wall_lamp', 'list_block_wall_light_rf'],
    ['rf_bedside_lamp', 'list_block_bedside_light_rf'], ['rf_backlight', 'list_block_back_light_rf'], ['rf_downlight', 'list_block_down_light_rf'], ['rf_street_lamp', 'list_block_road_light_rf'],
    ['rf_mirror_lamp', 'list_block_mirror_light_rf'], ['rf_floor_lamp', 'list_block_floor_light_rf'], ['rf_lawn_lamp', 'list_block_lawn_light_rf'], ['rf_one_key', 'list_block_remote_one_rf'],
    ['rf_two_keys', 'list_block_remote_two_rf'], ['rf_three_keys', 'list_block_remote_three_rf'], ['rf_seven_keys', 'list_block_remote_seven_rf'], ['ir_nine_keys', 'list_block_remote_nine_ri'],
    ['ir_eighteen_keys', 'list_block_remote_eighteen_ri'], ['ir_twenty_four_keys', 'list_block_remote_twenty_ri'], ['tv_remote', 'list_block_tv_ri'], ['aircon_remote', 'list_block_aircon_remote_ri'],
    ['ir_aircon', 'list_block_aircon_ri'], ['ir_player', 'list_block_sonos_ri'], ['ir_projector', 'list_block_projector_ri'], ['ir_projector_screen', 'list_block_screen_ri'],
    ['ir_radiator', 'list_block_floorheat_ri'], ['self_learning', 'list_block_equipment'],
  ],
  common_switch: [
    ['ordinary_light', 'list_block_switch_defaultlight'], ['spotlight', 'list_block_switch_spotlight'], ['wall_lamp', 'list_block_switch_walllight'], ['light_strip', 'list_block_switch_beltlight'],
    ['SelectLightIcon_sjd', 'list_block_switch_pendantlight'], ['starlight_lamp', 'list_block_switch_starlight'], ['mirror_lamp', 'list_block_switch_mirrorlight'], ['street_lamp', 'list_block_switch_streetlight'],
    ['SelectLightIcon_ybd', 'list_block_switch_roundlight'], ['downlight', 'list_block_switch_downlight'], ['backlight', 'list_block_switch_backlight'], ['floor_lamp', 'list_block_switch_floorlight'],
    ['SelectLightIcon_td', 'list_block_switch_bedlight'], ['SelectLightIcon_lfd', 'list_block_switch_lawnlight'], ['led_bulb', 'list_block_switch_ledlight'], ['socket', 'list_block_switch_adapter'],
    ['water_dispenser', 'list_block_switch_drink'], ['fan', 'list_block_switch_fan'], ['rice_cooker', 'list_block_switch_rice'], ['exhaust_fan', 'list_block_switch_ventilator'],
    ['humidifier', 'list_block_switch_humidifier'], ['refrigerator', 'list_block_switch_fridge'], ['washing_machine', 'list_block_switch_washer'], ['camera', 'list_block_switch_camera'],
    ['alarm_device', 'list_block_switch_alarm'], ['sprinkler', 'list_block_switch_shower'], ['wall_switch', 'list_block_switch_panel'], ['power_strip', 'list_block_switch_socket'],
    ['aircon_power', 'list_block_switch_aircon'], ['water_heater_power', 'list_block_switch_hotwater'], ['heater_power', 'list_block_switch_heater'], ['power', 'list_block_switch_icon'],
    ['music', 'list_block_zy_music'], ['camera', 'list_block_zy_camera'], ['player', 'list_block_zy_player'], ['led_screen', 'list_block_zy_led'],
    ['aircon', 'list_block_zy_aircon'], ['projector', 'list_block_zy_projector'], ['switch_default', 'list_block_switch'],
  ],
};
