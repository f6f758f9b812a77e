import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { premiumCompartments } from '#/device/appliance/fridge';
import { useText, type TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { makeStyles } from '#/theme/theme';
import { checkTrueOrFalse, isNumber } from '#/core/format/check';
import { ChoiceTile, TileGrid } from '../../kit/ChoiceTile';
import { Fold, PanelColumn } from '../../kit/PanelColumn';
import { StagePicture } from '../../kit/StagePicture';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { StatusLine } from '../StatusLine';
import { CompartmentSheet, SwitchTile } from './tiles';

/** The page of the premium fridges: their temperatures, and the tiles of each model. */
export function Premium({ children }: { children: ReactNode }) {
  const styles = useStyles();
  const t = useText();
  const { values } = usePanelDevice();
  const [opened, setOpened] = useState<string>();
  return (
    <PanelColumn>
      <View style={styles.upper}>
        <StagePicture name="panel/fridge/kavra_dorvo_fridge" width={480} />
        <StatusLine texts={[t('运行中')]} resting={false} />
      </View>
      <Fold />
      <View style={styles.tiles}>
        <TileGrid>
          {premiumCompartments.map(({ funNo, title }) => (
            <ChoiceTile
              key={funNo}
              icon="common_next"
              title={t(title)}
              text={`${isNumber(values[funNo]) ? Number(values[funNo]) : '-'}℃`}
              onPress={() => setOpened(funNo)}
            />
          ))}
          {children}
        </TileGrid>
      </View>
      {premiumCompartments.map((compartment) => (
        <CompartmentSheet
          key={compartment.funNo}
          compartment={compartment}
          visible={opened === compartment.funNo}
          onClose={() => setOpened(undefined)}
        />
      ))}
    </PanelColumn>
  );
}

/** A mode of the fridge, which runs or is off. */
export function ModeTile({ funNo, title }: { funNo: FunKey; title: TextKey }) {
  const t = useText();
  const { values } = usePanelDevice();
  return <SwitchTile funNo={funNo} title={t(title)} text={t(checkTrueOrFalse(values[funNo]) ? '运行中' : 'turn_off')} />;
}

const useStyles = makeStyles((_, size) => ({
  upper: { alignSelf: 'stretch', alignItems: 'center', gap: size(30), paddingTop: size(20) },
  tiles: { alignSelf: 'stretch', paddingTop: size(30), paddingBottom: size(20) },
}));
