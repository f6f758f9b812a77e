import { useState } from 'react';
import { SliderCell } from '#/common/list/cells/SliderCell';
import { NotLoaded } from '#/common/page/NotLoaded';
import { applyWrites } from '#/core/home/control';
import { useOptimisticSettings } from '#/core/home/useOptimisticSettings';
import { useTelevisionQuery } from '#/core/lan/useTelevisionQuery';
import { sends } from '#/device/remoteKey';
import { useText, type TextKey } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import type { Row } from '../kit/rows';
import { SettingRowsPage } from '../kit/SettingRows';

/** The speakers of a TV, as it reports them itself. */
export default function SpeakerConfig({ params: { deviceId } }: { params: ParamsOf<'SpeakerConfig'> }) {
  const t = useText();
  const config = useTelevisionQuery(deviceId, 'speakers', { loading: true });
  const { chosen, choose } = useOptimisticSettings<string>(`speakers_${deviceId}`, { data: config.data, reload: config.reloadSilently });
  const [dragged, setDragged] = useState<{ target: string; value: number }>();

  const valueOf = (target: string) => chosen[target] ?? config.data?.find((each) => each.target === target)?.currentValue ?? '';
  const write = async (target: string, currentValue: string) =>
    choose(target, currentValue, applyWrites(deviceId, sends('speakerconfig', JSON.stringify({ target, currentValue }))).sent);

  if (!config.data) return <NotLoaded loading={config.loading} reload={config.reload} />;

  const choice = (title: string, target: string, values: Record<string, TextKey>): Row => ({
    kind: 'choice',
    as: 'sheet',
    title,
    options: Object.entries(values).map(([value, label]) => ({ value, label: t(label) })),
    current: valueOf(target),
    write: { everybody: (value) => write(target, value) },
  });
  const slider = (title: string, target: string, max: number) => (
    <SliderCell
      inCard
      title={title}
      value={dragged?.target === target ? dragged.value : Number(valueOf(target)) || 0}
      range={{ min: 0, max, step: 1 }}
      onPreview={(value) => setDragged({ target, value })}
      onSend={(value) => {
        setDragged(undefined);
        void write(target, String(value));
      }}
    />
  );
  return (
    <SettingRowsPage
      device={{ uuid: deviceId }}
      groups={[
        { rows: [choice(t('tv_location'), 'tvPosition', { tableTop: 'desktop_placement', wallMount: 'wall_mount' })] },
        {
          rows: [
            slider(t('combined_subwoofer_volume'), 'subwooferLevel', 24),
            slider(t('combined_subwoofer_frequency'), 'subwooferFreq', 30),
          ],
        },
        { rows: [choice(t('bass_speaker_phase'), 'subwooferPhase', { normal: 'Default', reverse: 'invert' })] },
        {
          rows: [
            {
              kind: 'switch',
              title: t('combined_subwoofer_power'),
              current: valueOf('subwooferPower') === 'on',
              write: { everybody: (on) => write('subwooferPower', on === 'true' ? 'on' : 'off') },
            },
          ],
        },
      ]}
    />
  );
}
