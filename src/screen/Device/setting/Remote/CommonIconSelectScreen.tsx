import { hasIcon } from '#/common/display/AppIcon';
import { IconGrid } from '#/common/list/IconGrid';
import { useText } from '#/locales/text';
import { callBack } from '#/navigation/callBack';
import { goBack, type ParamsOf } from '#/navigation/goTo';

/** Hands one of the given glyphs back. */
export default function CommonIconSelectScreen({ params }: { params: ParamsOf<'CommonIconSelectScreen'> }) {
  const t = useText();
  const icons = (params.icons ?? []).flatMap(({ iconIndex, iconName = '' }) =>
    hasIcon(iconIndex) ? [{ icon: iconIndex, label: iconName }] : [],
  );

  function choose(icon: string) {
    callBack(params.save, icon);
    goBack();
  }
  return <IconGrid name={t('select_icon')} icons={icons} chosen={params.iconIndex} onPress={({ icon }) => choose(icon)} />;
}
