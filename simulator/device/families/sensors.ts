import type { DeviceFamily } from '../family';

/** The regions of a presence sensor. Each is a function that tells whether somebody is in it. */
export const regionKeys = Array.from({ length: 15 }, (_, index) => `region_${index + 1}`);

const units = (byKey: Record<string, string>) => Object.fromEntries(Object.entries(byKey).map(([key, unit]) => [key, { unit }]));

export const sensors: DeviceFamily = {
  name: 'Sensors',
  values: { tvoc: '1', lux: '340', pressure: '1013', wind_speed: '3.4', ph: '7', battery: '86' },
  kinds: {
    sensor_fp2: {
      ownFuns: Object.fromEntries(regionKeys.map((key) => [key, { access: 'r', form: 'flag' }])),
      facts: { fall_state: { choices: { 0: 'no fall', 1: 'fallen' } } },
      funNames: { report_status01: 'Presence' },
      showroom: { values: { report_status01: 'true', region_1: 'true', set_device_mode4: '5', installation_angle: '3' } },
    },
    rain_snow_sensor: {},
    personsensor: {},
    movesensor: {},
    virtualsensor: {},
    defaultenvsensor: {},
    doorsensor: {},
    winsensor: {},
    co2sensor: {},
    pm25sensor: {},
    tvocsensor: {},
    gassensor: {},
    wind_sensor: { values: { wind_level: '3' } },
    luxsensor: {},
    watersensor: {},
    smokesensor: {},
    t_h_sensor: { facts: { temp: { unit: '℃' } } },
    humsensor: {},
    tempsensor: { facts: { temp: { unit: '℃' } } },
    atmopsensor: {},
    infraresensor: {},
    pir_l_sensor: {},
    soil_sensor: {
      facts: units({ temp: '℃', hum: '%', ec: 'μS/cm', salinity: 'mg/L', nitrogen: 'mg/kg', phosphorus: 'mg/kg', potassium: 'mg/kg' }),
      values: { temp: '17.5', hum: '34', ec: '420', salinity: '230', nitrogen: '48', phosphorus: '21', potassium: '135' },
      funNames: { ec: 'Conductivity', ph: 'pH' },
    },
    lumisensor: {},
    emebutton: {},
  },
  variants: [
    ['Light in the cupboard', 'luxsensor', { values: { lux: '0' }, properties: { history: 'zero' } }],
    ['Newly fitted hygrometer', 'humsensor', { values: { battery: '12' }, properties: { history: 'none' } }],
  ],
};
