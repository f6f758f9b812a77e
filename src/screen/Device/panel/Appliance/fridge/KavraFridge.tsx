import { useState } from 'react';
import { kavraCompartments, quickFunctions } from '#/device/appliance/fridge';
import { useText } from '#/locales/text';
import { GifConfig } from '../../../page/GifConfig';
import { ChoiceTile, TileGrid } from '../../kit/ChoiceTile';
import { Fold, Gap, PanelColumn } from '../../kit/PanelColumn';
import { StagePicture } from '../../kit/StagePicture';
import { usePageBackground } from '../../kit/usePageBackground';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { useSheetTint } from '../colors';
import { CompartmentSheet, degreesOf, SwitchTile } from './tiles';

export default function KavraFridge() {
  const t = useText();
  const tint = useSheetTint();
  const { values, on, has } = usePanelDevice();
  const [opened, setOpened] = useState<string>();
  const compartments = kavraCompartments.filter(({ funNo }) => has(funNo));
  usePageBackground(GifConfig.kavra_fridge, on, { ownAnimation: true });
  return (
    <PanelColumn>
      <Gap weight={1} />
      <StagePicture name="panel/fridge/kavra_fridge" width={520} dimmed={!on} />
      <Fold />
      <Gap weight={1} />
      <TileGrid>
        {compartments.map(({ funNo, title }) => (
          <ChoiceTile key={funNo} icon="common_next" title={t(title)} text={degreesOf(values[funNo])} onPress={() => setOpened(funNo)} />
        ))}
        {quickFunctions
          .filter(({ funNo }) => has(funNo))
          .map(({ funNo, label }) => (
            <SwitchTile key={funNo} funNo={funNo} title={t(label)} />
          ))}
      </TileGrid>
      <Gap weight={2} />
      {compartments.map((compartment) => (
        <CompartmentSheet
          key={compartment.funNo}
          tint={tint}
          compartment={compartment}
          visible={opened === compartment.funNo}
          onClose={() => setOpened(undefined)}
        />
      ))}
    </PanelColumn>
  );
}
