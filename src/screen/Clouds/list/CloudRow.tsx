import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';
import { statusOf } from './cloudDevice';

type Props = { name?: string; online?: number; room?: string; onPress: () => void };

/** An outside device with its status light, and the room that it is registered in. */
export function CloudRow({ name = '', online, room, onPress }: Props) {
  const styles = useStyles();
  const t = useText();
  const navigation = useNavigation();
  const status = statusOf(online);
  // Without a light its place stays free, so that the names line up.
  const light = status ? <View role="img" aria-label={t(status)} style={[styles.light, styles[status]]} /> : <View style={styles.light} />;
  // A hub's list is pushed, so the second half of a double tap would open it again.
  return <ListSettingItem before={light} title={name} value={room} onPress={() => navigation.isFocused() && onPress()} />;
}

const useStyles = makeStyles(colors, (theme, size) => ({
  light: { width: size(16), height: size(16), borderRadius: size(8) },
  online: { backgroundColor: theme.online },
  offline: { backgroundColor: theme.offline },
}));
