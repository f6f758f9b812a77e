// One line for each function `(app, simulation) => void` that runs when a simulated home starts, to add routes or watch for changes.
export { addPastRuns } from './scene/log';
export { serveAgreements } from './outside/agreements';
export { serveChannels } from './channel/serve';
export { serveClock } from './operator/clock';
export { serveCloud } from './cloud/serve';
export { serveCommands } from './operator/commands';
export { serveDevices } from './operator/devices';
export { serveFiles } from './cloud/files';
export { serveLan } from './lan/serve';
export { serveMedia } from './outside/media';
export { serveOperator } from './operator/serve';
export { serveOutside } from './outside/serve';
export { servePages } from './outside/pages';
export { servePhones } from './phone/serve';
export { serveScanCodes } from './operator/scanCodes';
export { serveWeather } from './operator/weather';
