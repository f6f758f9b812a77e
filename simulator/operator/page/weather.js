import { ask, field, h, list, row } from './kit.js';

const choice = (name, values) =>
  h(
    'select',
    { name },
    h('option', { value: '' }, 'As it is'),
    values.map((value) => h('option', { value }, value)),
  );

const figure = (name) => h('input', { name, type: 'number', placeholder: 'as it is' });

export const weather = {
  title: 'Weather',
  controls({ skies, daylights }) {
    const form = h(
      'form',
      {},
      field('Sky', choice('sky', skies)),
      field('Daylight', choice('daylight', daylights)),
      field('Temperature, °C', figure('temp')),
      field('Humidity, %', figure('humidity')),
      field('Air quality', figure('aqi')),
      h('button', { className: 'primary' }, 'Set weather'),
    );
    form.onsubmit = async (event) => {
      event.preventDefault();
      await ask('weather', Object.fromEntries([...new FormData(form)].filter(([, value]) => value)));
    };
    return form;
  },
  pick: ({ state }) => state.weather,
  draw: ({ sky, daylight, temp, humidity, aqi }) =>
    list([row(`${sky}, ${temp} °C`, `Humidity ${humidity} %, air quality ${aqi}`, daylight === 'clock' ? 'by the clock' : daylight)]),
};
