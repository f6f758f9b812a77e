import { AppIcon, hasIcon } from '#/common/display/AppIcon';
import glyphs from '#/img/glyphs.json';
import { useTheme } from '#/theme/theme';
import { Finder } from '../Finder';
import { Swatches } from '../Swatches';

const names = [...new Set(Object.values(glyphs).flatMap(Object.keys))].sort().filter(hasIcon);

export default function Glyphs() {
  const { theme, size } = useTheme();
  return (
    <Finder>
      {(matches) => (
        <Swatches
          title="AppIcon"
          names={names.filter(matches)}
          draw={(name) => <AppIcon name={name} size={size(56)} color={theme.iconDefaultColor} />}
        />
      )}
    </Finder>
  );
}
