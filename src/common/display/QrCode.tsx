import encodeQR from 'qr';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';

/** The QR code of a text as rows of modules, true for a dark one, with a white border around them. */
export const qrRows = (text: string) => encodeQR(text, 'raw', { ecc: 'medium', border: 2 });

/** A text as a QR code. `width` is in design units. */
export function QrCode({ text, label, width = 400 }: { text: string; label: string; width?: number }) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const rows = qrRows(text);
  const path = rows.flatMap((row, y) => row.flatMap((dark, x) => (dark ? [`M${x} ${y}h1v1h-1z`] : []))).join('');
  return (
    <View role="img" aria-label={label} style={styles.plate}>
      <Svg width={size(width)} height={size(width)} viewBox={`0 0 ${rows.length} ${rows.length}`}>
        <Path d={path} fill={theme.qrInk} />
      </Svg>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  plate: { padding: size(10), borderRadius: size(20), backgroundColor: theme.qrPlate },
}));
