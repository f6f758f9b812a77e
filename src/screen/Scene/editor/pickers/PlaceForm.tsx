import { SegmentedSwitch } from '#/common/button/SegmentedSwitch';
import { LabeledInput } from '#/common/input/LabeledInput';
import { SettingCard } from '#/common/list/SettingList';
import { useText } from '#/locales/text';
import { useTheme } from '#/theme/theme';
import { numberFields, type PlaceDraft } from './place';

/** Chooses a place by typing. This is the component that a map would replace. */
export function PlaceForm({ draft, onChange }: { draft: PlaceDraft; onChange: (fields: Partial<PlaceDraft>) => void }) {
  const t = useText();
  const { size } = useTheme();
  const directions = [
    { value: true, label: t('到达') },
    { value: false, label: t('leave') },
  ];
  const arrives = draft.type === 1;
  return (
    <>
      <SegmentedSwitch
        outlined
        options={directions}
        value={arrives}
        style={{ alignSelf: 'center', marginVertical: size(20) }}
        onChange={(chosen) => chosen !== arrives && onChange({ type: chosen ? 1 : 2 })}
      />
      <SettingCard
        rows={(['address', ...numberFields] as const).map((field) => (
          <LabeledInput
            key={field}
            label={t(field)}
            placeholder={t('please_enter')}
            maxLength={200}
            keyboardType={field === 'address' ? 'default' : 'numbers-and-punctuation'}
            value={draft[field]}
            style={{ textAlign: 'right' }}
            onChangeText={(text) => onChange({ [field]: text })}
          />
        ))}
      />
    </>
  );
}
