import type { FastifyInstance } from 'fastify';
import { aiStateOf } from '../cloud/aiModes';
import type { Simulation } from '../simulation';
import { newId } from '../world';
import { findDevice, operatorCall, reject } from './call';

const recommendations = [
  { imgIndex: 'temp', title: 'The evening gets cooler', content: 'Up to 25 °C at 18:00' },
  { imgIndex: 'sensor', title: 'Nobody is in the room', content: 'Off in 15 minutes' },
  { imgIndex: 'rain', title: 'Rain is coming', content: 'Drying from 16:00' },
];

/** The service plans a control of an air conditioner, and tells the phones. */
export function serveRecommendations(app: FastifyInstance, { world, announce }: Simulation) {
  operatorCall(app, 'recommend', ({ deviceId, kind }) => {
    const { home, device } = findDevice(world, deviceId);
    const message = recommendations.find(({ imgIndex }) => imgIndex === kind) ?? reject('kind must be temp, sensor or rain.');
    aiStateOf(device).messages.push({ id: newId(world), ...message });
    announce(home.homeId, 'device_recomm_notify', { deviceId: device.deviceId, type: '1' });
  });
}
