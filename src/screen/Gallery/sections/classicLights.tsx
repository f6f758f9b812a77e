import { CommonListLoading } from '#/common/page/CommonListLoading';
import { useDeviceList } from '#/core/home/useDevice';
import { DeviceInfoContext } from '#/screen/Device/page/context';
import { ColorLight, HSVLight, TempLight } from '#/screen/Device/panel/Light/ClassicLights';
import { Sample } from '../Sample';

const samples = [
  { name: 'TempLight', kind: 'templight', Panel: TempLight },
  { name: 'ColorLight', kind: 'colorlight', Panel: ColorLight },
  { name: 'HSVLight', kind: 'hsvlight', Panel: HSVLight },
];

/** The light panels of the earlier layout, on lamps of the demo home. What is set here is really sent. */
export default function ClassicLights() {
  const devices = useDeviceList();
  if (devices.length === 0) return <CommonListLoading />;
  return samples.map(({ name, kind, Panel }) => (
    <Sample key={name} name={name}>
      <DeviceInfoContext value={devices.find(({ pageType }) => pageType === kind) ?? { uuid: '' }}>
        <Panel />
      </DeviceInfoContext>
    </Sample>
  ));
}
