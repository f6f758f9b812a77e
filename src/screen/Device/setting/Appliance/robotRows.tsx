import { useDevice } from '#/core/home/useDevice';
import { isAccepted } from '#/core/request/accepted';
import type { CleanerOption } from '#/device/appliance/robotTables';
import { useText, type TextKey } from '#/locales/text';
import { useRobotProperties } from '../../panel/Appliance/robot/useRobotProperties';
import type { Row } from '../kit/rows';
import { RadioRow } from './RadioRow';

/** The base station of a robot: its settings, and the rows that change them. A refused change shows the old value again. */
export function useBaseStation(deviceId: string) {
  const t = useText();
  const device = useDevice(deviceId);
  const { source, properties, set } = useRobotProperties(device.openDeviceId);
  const current = (key: string) => properties[key] ?? '';
  const titleOf = ({ title }: CleanerOption) => (/^\d/.test(title) ? title : t(title as TextKey));
  return {
    device,
    source,
    current,
    nameOf: (key: string, options: readonly CleanerOption[]) => {
      const option = options.find(({ value }) => value === current(key));
      return option ? titleOf(option) : '';
    },
    switchRow: (key: string, title: TextKey, explain: TextKey): Row => ({
      kind: 'switch',
      title: t(title),
      explain: t(explain),
      current: properties[key] ?? '',
      write: { everybody: (value) => set(key, value === 'true' ? '1' : '0') },
    }),
    /** A row for each option. */
    radioRows: (key: string, options: readonly CleanerOption[]) =>
      options.map((option) => (
        <RadioRow
          key={option.value}
          title={titleOf(option)}
          explain={t(option.explain)}
          chosen={option.value === current(key)}
          onPress={() => option.value !== current(key) && void isAccepted(set(key, option.value))}
        />
      )),
    /** One row, whose options are explained in a dialog. */
    choiceRow: (key: string, title: TextKey, explain: TextKey, options: readonly CleanerOption[]): Row => ({
      kind: 'choice',
      as: 'cards',
      title: t(title),
      explain: t(explain),
      current: properties[key] ?? '',
      options: options.map((option) => ({ value: option.value, label: titleOf(option), explain: t(option.explain) })),
      write: { everybody: (value) => set(key, value) },
    }),
  };
}
