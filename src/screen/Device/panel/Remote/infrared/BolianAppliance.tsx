import { applianceKeys } from '#/device/remoteBolian';
import type { PictureName } from '#/img/picture';
import { useTheme } from '#/theme/theme';
import { KeyGrid } from '../../kit/keys/KeyGrid';
import { Fold, Gap, PanelColumn } from '../../kit/PanelColumn';
import { StagePicture } from '../../kit/StagePicture';
import { usePanelDevice } from '../../kit/usePanelDevice';

const pictures: Partial<Record<string, PictureName>> = {
  bolian_fan: 'panel/infrared/bolian_fan',
  bolian_heater: 'panel/infrared/bolian_heater',
  bolian_humidifier: 'panel/infrared/bolian_humidifier',
  bolian_air_purifier: 'panel/infrared/bolian_air_purifier',
  bolian_curtain: 'panel/infrared/bolian_curtain',
  bolian_robot_vacuum: 'panel/infrared/bolian_robot_vacuum',
};

/** An appliance that an infrared controller drives. It reports nothing, so its picture never changes. */
export default function BolianAppliance() {
  const { size } = useTheme();
  const { device, write } = usePanelDevice();
  const kind = device.pageType ?? '';
  return (
    <PanelColumn>
      <StagePicture name={pictures[kind] ?? 'panel/infrared/bolian_rack'} width={480} style={{ marginTop: size(40) }} />
      <Fold />
      <Gap weight={1} />
      <KeyGrid
        captions
        columns={3}
        rowGap={60}
        keys={applianceKeys[kind] ?? []}
        press={({ writes }) => write(writes ?? [])}
        style={{ marginHorizontal: size(36) }}
      />
      <Gap weight={2} />
    </PanelColumn>
  );
}
