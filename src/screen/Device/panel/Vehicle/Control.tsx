import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { Fold, Gap, PanelColumn, Stage } from '../kit/PanelColumn';
import { CarButton, ButtonLine, WindowButton } from './pieces';
import type { CarProps } from './useCar';

/** Lock, lights, horn and windows. */
export function Control(car: CarProps) {
  const t = useText();
  const { uuid, state, command } = car;
  return (
    <PanelColumn>
      <Gap weight={1} />
      <Stage>
        <LockedCar {...car} />
      </Stage>
      <Fold />
      <Gap weight={1} />
      <ButtonLine>
        <CarButton
          icon="tesla_flash_light"
          label={t('flash_light')}
          lit={!state.lockStatus}
          onPress={() => command(() => ServiceApi.flashLight({ uuid }))}
        />
        <CarButton
          icon="tesla_whistle"
          label={t('whistle')}
          lit={!state.lockStatus}
          onPress={() => command(() => ServiceApi.honkHorn({ uuid }))}
        />
        <WindowButton {...car} />
      </ButtonLine>
      <Gap weight={1} />
    </PanelColumn>
  );
}

function LockedCar({ uuid, state: { lockStatus = false }, command }: CarProps) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const status = !lockStatus;
  return (
    <View style={styles.stage}>
      <CommonImage name="panel/car/car" style={styles.car} />
      <Press
        role="switch"
        aria-label={t('lock')}
        aria-checked={lockStatus}
        style={styles.lock}
        onPress={() => command(() => ServiceApi.changeLockStatus({ uuid, status }), { lockStatus: status })}
      >
        <AppIcon
          name={lockStatus ? 'tesla_lock_off' : 'tesla_lock_on'}
          size={size(64)}
          color={lockStatus ? theme.text6 : theme.textDefault}
        />
      </Press>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  stage: { alignItems: 'center', gap: size(60) },
  car: { width: size(640), height: size(320) },
  lock: {
    width: size(140),
    height: size(140),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(70),
    backgroundColor: theme.listCard,
    boxShadow: theme.cardShadow,
  },
}));
