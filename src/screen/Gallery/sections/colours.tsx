import { View } from 'react-native';
import { gradient } from '#/platform/gradient';
import { makeStyles, useTheme, type AppTheme } from '#/theme/theme';
import { Finder } from '../Finder';
import { Swatches } from '../Swatches';

/** A theme holds colours, gradients, shadows, two stops of a gradient, and four channels. */
function styleOf(value: AppTheme[keyof AppTheme] = 'none') {
  if (Array.isArray(value))
    return value.length === 2 ? gradient(`linear-gradient(${value.join()})`) : { backgroundColor: `rgba(${value.join()})` };
  if (/^(#|rgb)/.test(value)) return { backgroundColor: value };
  return value.includes('gradient') ? gradient(value) : { boxShadow: value };
}

export default function Colours() {
  const styles = useStyles();
  const { theme } = useTheme();
  const names = Object.keys(theme) as (keyof AppTheme)[];
  return (
    <Finder>
      {(matches) => (
        <Swatches
          title="theme"
          width={216}
          names={names.filter(matches)}
          draw={(name) => <View style={[styles.colour, styleOf(theme[name])]} />}
        />
      )}
    </Finder>
  );
}

const useStyles = makeStyles((theme, size) => ({
  colour: { width: size(180), height: size(80), borderRadius: size(20), borderWidth: size(1), borderColor: theme.line4 },
}));
