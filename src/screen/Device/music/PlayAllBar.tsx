import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { MusicButton } from './MusicButton';

type Props = {
  /** Of the songs that have loaded. */
  count: number;
  onPlay: () => void;
  /** Without it there is no button for changing several songs. */
  onEdit?: () => void;
};

/** Stands above a list of songs. */
export function PlayAllBar({ count, onPlay, onEdit }: Props) {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  return (
    <View style={styles.bar}>
      <Press style={styles.play} onPress={onPlay}>
        <AppIcon name="music_play_all" size={size(52)} color={theme.logo} />
        <Text numberOfLines={1} style={styles.label}>
          {t('play_all_count', { count })}
        </Text>
      </Press>
      {onEdit ? (
        <MusicButton label={t('buik_operation')} glyph="common_edit2" width={40} color={theme.moreIconColor} onPress={onEdit} />
      ) : null}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  bar: { height: size(88), marginHorizontal: size(40), flexDirection: 'row', alignItems: 'center' },
  play: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: size(16) },
  label: { flexShrink: 1, fontSize: size(28), fontWeight: '500', color: theme.textDefault },
}));
