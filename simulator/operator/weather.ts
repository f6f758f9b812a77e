import type { FastifyInstance } from 'fastify';
import { daylights, skies, type Weather } from '../cloud/weather';
import type { Simulation } from '../simulation';

const isKeyOf = <Table extends object>(table: Table, key: unknown): key is keyof Table => Object.hasOwn(table, String(key));

export function serveWeather(app: FastifyInstance, { world, announce }: Simulation) {
  app.post<{ Body: Partial<Record<keyof Weather, unknown>> | undefined }>('/operator/weather', ({ body }, reply) => {
    const before = world.weather;
    const { sky, daylight, temp, humidity, aqi } = { ...before, ...body };
    const readings = { temp: Number(temp), humidity: Number(humidity), aqi: Number(aqi) };
    if (!isKeyOf(skies, sky) || !isKeyOf(daylights, daylight) || !Object.values(readings).every(Number.isFinite)) {
      const [skyNames, daylightNames] = [skies, daylights].map((table) => Object.keys(table).join(', '));
      return reply.code(400).send({ message: `A weather has a sky (${skyNames}), a daylight (${daylightNames}) and numbers.` });
    }
    world.weather = { sky, daylight, ...readings };
    for (const { homeId } of world.homes) {
      announce(homeId, 'refresh_weather', '');
      announce(homeId, 'refresh_banners', '');
      // Sunrise and sunset count only when the main page brings them, and this is the one push that has it loaded again.
      if (daylight !== before.daylight) announce(homeId, 'home_auth_modify', { homeId, authModifyType: 1 });
    }
    return world.weather;
  });
}
