import { useState } from 'react';
import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { ClearableInput } from '#/common/input/ClearableInput';
import { useText } from '#/locales/text';
import { passwordKeyboard } from '#/platform/keyboard';
import { makeStyles, useTheme } from '#/theme/theme';
import type { WifiForm } from './useWifiForm';

/** With `masked` the password can't be shown. */
export function WifiFields({ form, masked = false }: { form: WifiForm; masked?: boolean }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const [isShown, setShown] = useState(false);
  return (
    <View style={styles.fields}>
      <ClearableInput
        verbatim
        placeholder={t('pleaseEnterWifiName')}
        value={form.ssid}
        onChangeText={form.setSsid}
        boxStyle={styles.field}
      />
      <View style={[styles.field, styles.row]}>
        <ClearableInput
          verbatim
          autoComplete="off"
          keyboardType={passwordKeyboard}
          secureTextEntry={!isShown}
          placeholder={t('pleaseEnterWifiPassword')}
          value={form.password}
          onChangeText={form.setPassword}
          boxStyle={styles.grow}
        />
        {masked ? null : (
          <Press role="switch" aria-checked={isShown} aria-label={t('show_password')} style={styles.eye} onPress={() => setShown(!isShown)}>
            <AppIcon name={isShown ? 'password_show' : 'password_hide'} size={size(40)} color={theme.inputIcon} />
          </Press>
        )}
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  fields: { gap: size(24) },
  field: { minHeight: size(100), paddingHorizontal: size(30), borderRadius: size(24), backgroundColor: theme.inputBack },
  row: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1 },
  eye: { width: size(88), height: size(88), marginRight: -size(24), alignItems: 'center', justifyContent: 'center' },
}));
