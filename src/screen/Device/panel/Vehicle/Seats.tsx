import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText, type TextKey } from '#/locales/text';
import type { CarState } from '#/service/tesla';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import type { CarProps } from './useCar';

type Seat = {
  field: Extract<keyof CarState, `seat${string}`>;
  /** The vehicle's own number of the seat. */
  index: number;
  at: [x: number, y: number];
  side: TextKey[];
};

/** Their places are those in the drawing of the car. */
const seats: Seat[] = [
  { field: 'seatHeaterLeft', index: 0, at: [143, 412], side: ['side_front', 'side_left'] },
  { field: 'seatHeaterRight', index: 1, at: [257, 412], side: ['side_front', 'side_right'] },
  { field: 'seatHeaterRearLeft', index: 2, at: [118, 570], side: ['side_rear', 'side_left'] },
  { field: 'seatHeaterRearCenter', index: 4, at: [200, 570], side: ['side_rear'] },
  { field: 'seatHeaterRearRight', index: 5, at: [282, 570], side: ['side_rear', 'side_right'] },
];
const LEVELS = 4;
const KEY = 80;

/** Switching the climate off ends all heating. */
export const allOff: Partial<CarState> = { steeringWheelHeater: false, ...Object.fromEntries(seats.map(({ field }) => [field, 0])) };

/** The car from above. A tap on a seat turns its heating up by a level, and after the last off. */
export function Seats({ uuid, state, command, whileOn }: CarProps & { whileOn: (act: () => void) => void }) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const t = useText();
  const wheelIsWarm = !!state.steeringWheelHeater;
  const placed = ([x, y]: readonly [number, number]) => [styles.key, { left: size(x - KEY / 2), top: size(y - KEY / 2) }];
  return (
    <View style={styles.car}>
      <CommonImage name="panel/car/cars" style={styles.car} />
      <Press
        role="switch"
        aria-label={`${t('heat1')}: ${t('steering_wheel')}`}
        aria-checked={wheelIsWarm}
        style={placed([143, 330])}
        onPress={() =>
          whileOn(() =>
            command(() => ServiceApi.setSteeringWheelHeat({ uuid, status: !wheelIsWarm }), { steeringWheelHeater: !wheelIsWarm }),
          )
        }
      >
        <AppIcon name="tesla_steering_wheel_heating" size={size(48)} color={wheelIsWarm ? theme.heated : theme.unheated} />
      </Press>
      {seats.map(({ field, index, at, side }) => {
        const now = state[field] ?? 0;
        const level = (now + 1) % LEVELS;
        return (
          <Press
            key={field}
            aria-label={`${t('heat1')}: ${side.map((each) => t(each)).join(' ')}, ${now}`}
            style={placed(at)}
            onPress={() => whileOn(() => command(() => ServiceApi.setSeatHeat({ uuid, index, level }), { [field]: level }))}
          >
            {now === 1 || now === 2 ? (
              <CommonImage name={now === 1 ? 'panel/car/heat_one' : 'panel/car/heat_two'} style={styles.glyph} />
            ) : (
              <AppIcon name="tesla_seat_heating" size={size(48)} color={now ? theme.heated : theme.unheated} />
            )}
          </Press>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  car: { width: size(400), height: size(764) },
  key: {
    position: 'absolute',
    width: size(KEY),
    height: size(KEY),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(KEY / 2),
    backgroundColor: theme.seatDisc,
  },
  glyph: { width: size(48), height: size(48) },
}));
