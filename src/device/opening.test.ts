import { expect, test } from 'vitest';
import { destinationOf } from './opening';

const parent = { wirelessTag: 1, lastTag: 0 };
const page = 'DeviceDetail';
const group = 'WirelessGroupDetailScreen';

test.each([
  ['', {}, undefined, undefined],
  ['defaultlight', {}, page, page],
  ['defaultlight', parent, group, group],
  ['panel_4_1_4', parent, 'WirelessPanelScreen', 'WirelessPanelScreen'],
  ['panel_2_1', { ...parent, lastTag: 1 }, page, page],
  ['panel_knob_4', parent, 'RotatePanelScreen', 'RotatePanelScreen'],
  ['panel_hvac', parent, group, group],
  ['panel_aircon', parent, page, group],
  ['qel_gw', parent, 'WirelessQelGetewayScreen', 'WirelessQelGetewayScreen'],
  ['t_h_sensor', parent, page, page],
  ['bed_gw', {}, group, page],
  ['akuvoxout', {}, 'nativePage', 'nativePage'],
  ['yscamera', { demo: true, fromOpenPanel: true }, page, page],
  ['open_panel', { fromOpenPanel: true }, 'partnerPanel', 'partnerPanel'],
])('"%s" with %o opens %s from its tile and %s by a link', (pageType, flags, fromTile, byLink) => {
  const device = { pageType, ...flags };
  expect([destinationOf(device, 'tile'), destinationOf(device, 'link')]).toEqual([fromTile, byLink]);
});
