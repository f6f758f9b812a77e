// Our devices advertise "VQ_<serial number>_<state>". The state is "0" while the device is in no network.

const PREFIX = 'VQ_';

/** The serial number in an advertised name. A name without the prefix is returned unchanged. */
export const removeVQPrefix = (name: string) => (name.startsWith(PREFIX) ? (name.split('_')[1] ?? '') : name);

/** The name by which to link to a device of which only the serial number is known. */
export const nameOfSerial = (serial: string) => PREFIX + serial;

/** The state in an advertised name. Undefined for a name without one. */
export function advertisedState(name: string) {
  const parts = name.split('_');
  if (!name.startsWith(PREFIX) || parts.length !== 3) return undefined;
  return parts[2] === '0' ? 'unconfigured' : 'configured';
}

export const isSameDevice = (one: string, other: string) => removeVQPrefix(one) === removeVQPrefix(other);
