import { useState } from 'react';
import { Text, View } from 'react-native';
import { Img } from '#/platform/Img';
import { makeStyles } from '#/theme/theme';

/** A cloud's initials on a plain tile, unless the service has a picture for it. */
export function CloudLogo({ name, uri }: { name: string; uri?: string }) {
  const styles = useStyles();
  const [failed, setFailed] = useState<string>();
  if (uri && uri !== failed) return <Img source={{ uri }} fit="cover" style={styles.logo} onError={() => setFailed(uri)} />;
  const [first = '', second = ''] = name;
  return (
    <View aria-hidden style={[styles.logo, styles.tile]}>
      <Text allowFontScaling={false} numberOfLines={1} style={styles.letters}>
        {first.toUpperCase() + second.toLowerCase()}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  logo: { width: size(60), height: size(60), borderRadius: size(5) },
  tile: { alignItems: 'center', justifyContent: 'center', backgroundColor: theme.dialogInputBg },
  letters: { fontSize: size(26), fontWeight: '600', color: theme.titleTextColor },
}));
