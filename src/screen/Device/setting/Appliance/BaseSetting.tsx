import { autoDustConfig, hourConfig, mopNum, mopTemp } from '#/device/appliance/robotTables';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { SettingRowsPage } from '../kit/SettingRows';
import { useBaseStation } from './robotRows';

/** What a robot's base station does when the robot is back. */
export default function BaseSetting({ params: { deviceId } }: { params: ParamsOf<'BaseSetting'> }) {
  const t = useText();
  const { device, source, nameOf, switchRow, choiceRow } = useBaseStation(deviceId);
  const washing = [nameOf('super_wash', mopNum), nameOf('base_station_setup_mop_water_temperature', mopTemp)].filter(Boolean);
  const hours = nameOf('base_station_setup_drying_time', hourConfig);
  const groups = [
    {
      rows: [
        switchRow(
          'base_station_setup_automatically_add_cleaning_solution',
          '洗拖布加清洁液',
          '开启后,基站将在洗拖布过程中自动添加清洁液,提升拖布清洁效果。',
        ),
      ],
    },
    {
      rows: [
        switchRow('base_station_setup_automatic_mop_washing', '自动洗拖布', '关闭后,主机处于干拖状态,清洁任务结束回到基站后清洗拖布。'),
        {
          title: t('洗拖布设置'),
          explain: t('设置基站洗拖布的水量和温度。'),
          value: washing.join(' | '),
          onPress: () => goTo('MopSetting', { deviceId }),
        },
      ],
    },
    {
      rows: [
        switchRow('auto_dry', '自动烘干拖布', '关闭后,主机清洁完成返回基站后不自动烘干拖布。'),
        {
          title: t('拖布烘干模式'),
          explain: t('主机将根据选择的时长执行烘干任务。'),
          value: hours && `${t('standard')} | ${hours}`,
          onPress: () => goTo('HotSetting', { deviceId }),
        },
      ],
    },
    {
      rows: [
        choiceRow('base_station_setup_automatic_dust_collection', '自动集尘', '关闭后,主机清洁完成返回基站后不自动集尘。', autoDustConfig),
      ],
    },
  ];
  return <SettingRowsPage device={device} source={source} groups={groups} />;
}
