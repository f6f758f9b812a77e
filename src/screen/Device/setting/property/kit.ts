// What screens and sections need to show and write a device's properties.
import { showHelp } from '#/common/overlay/explain';
import { changeDeviceConfig } from '#/core/home/deviceConfig';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { isAccepted } from '#/core/request/accepted';
import type { DeviceProperty } from '#/service/device';
import type { ChoiceRow } from '../kit/rows';
import { choicesOf, helpOf, isStoredByService, nameOf, optionName } from './property';

/** The device's properties with their descriptions. */
export const useProperties = (deviceId: string, how?: { retries: true }) =>
  useLoad(async (options) => (await ServiceApi.getDevicePropertiesWithConfig({ deviceId }, options)).props ?? [], [deviceId], how);

/** The title, explanation and help mark of a property's row. */
export function propertyWords(property: DeviceProperty) {
  const title = nameOf(property);
  const help = helpOf(property);
  return { title, explain: property.explainContent, onHelp: help.length > 0 ? () => void showHelp(title, help) : undefined };
}

/** A section's row for a choice that the service stores. There is none for a property that the device lacks. */
export function propertyChoiceRow(properties: readonly DeviceProperty[] | undefined, key: string): ChoiceRow | undefined {
  const property = properties?.find((each) => each.key === key);
  return (
    property && {
      ...propertyWords(property),
      kind: 'choice',
      as: 'sheet',
      current: property.value ?? '',
      value: optionName(property),
      options: choicesOf(property),
      write: { property: key },
    }
  );
}

/** Writes a property to any device, in the way that its description names. Says whether the value was accepted. */
export const writeProperty = (deviceId: string, property: DeviceProperty, value: string | number) =>
  isStoredByService(property)
    ? isAccepted(ServiceApi.updateDeviceProperty({ deviceId, key: property.key, val: value }))
    : changeDeviceConfig(deviceId, { [property.key]: value });
