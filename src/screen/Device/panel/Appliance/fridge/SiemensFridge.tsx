import { useState } from 'react';
import { checkTrueOrFalse } from '#/core/format/check';
import { homeConnectCompartments } from '#/device/appliance/fridge';
import { useText } from '#/locales/text';
import { GifConfig } from '../../../page/GifConfig';
import { ChoiceTile, TileGrid } from '../../kit/ChoiceTile';
import { Fold, Gap, PanelColumn } from '../../kit/PanelColumn';
import { StagePicture } from '../../kit/StagePicture';
import { usePageBackground } from '../../kit/usePageBackground';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { useSheetTint } from '../colors';
import { CompartmentSheet, degreesOf } from './tiles';

export default function SiemensFridge() {
  const t = useText();
  const tint = useSheetTint();
  const { values, on, has } = usePanelDevice();
  const [opened, setOpened] = useState<string>();
  const compartments = homeConnectCompartments.filter(({ funNo }) => has(funNo));
  usePageBackground(GifConfig.siemens_fridge, on, { ownAnimation: true });
  return (
    <PanelColumn>
      <Gap weight={1} />
      <StagePicture name="panel/fridge/siemens_fridge" width={520} dimmed={!on} />
      <Fold />
      <Gap weight={1} />
      <TileGrid>
        {compartments.map(({ funNo, title, quick }) => (
          <ChoiceTile
            key={funNo}
            wide
            icon="common_next"
            title={t(title)}
            text={quick && `${t(quick.label)} | ${t(checkTrueOrFalse(values[quick.funNo]) ? 'on' : 'off')}`}
            value={degreesOf(values[funNo])}
            onPress={() => setOpened(funNo)}
          />
        ))}
      </TileGrid>
      <Gap weight={2} />
      {compartments.map((compartment) => (
        <CompartmentSheet
          key={compartment.funNo}
          strict
          tint={tint}
          compartment={compartment}
          visible={opened === compartment.funNo}
          onClose={() => setOpened(undefined)}
        />
      ))}
    </PanelColumn>
  );
}
