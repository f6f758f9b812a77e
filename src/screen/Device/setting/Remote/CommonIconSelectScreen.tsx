import { hasIcon } from '#/common/display/AppIcon';
import { IconGrid } from '#/common/list/IconGrid';
import { useText } from '#/locales/text';
import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';

/** Asks for one of the given glyphs. */
export default function CommonIconSelectScreen({ params }: { params: ParamsOf<'CommonIconSelectScreen'> }) {
  const t = useText();
  const answer = useAnswer<'CommonIconSelectScreen'>();
  const icons = (params.icons ?? []).flatMap(({ iconIndex, iconName = '' }) =>
    hasIcon(iconIndex) ? [{ icon: iconIndex, label: iconName }] : [],
  );
  return <IconGrid name={t('select_icon')} icons={icons} chosen={params.iconIndex} onPress={({ icon }) => void answer(icon)} />;
}
