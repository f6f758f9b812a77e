import { FlatList, Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { makeStyles } from '#/theme/theme';
import type { PlayerApp } from './apps';

type Props = {
  apps: readonly PlayerApp[];
  /** Where one is chosen: the `packeName` of that. */
  chosen?: string;
  onPress: (app: PlayerApp) => void;
};

/** The apps of a player, four in a row. */
export function AppGrid({ apps, chosen, onPress }: Props) {
  const styles = useStyles();
  return (
    <FlatList
      data={apps}
      extraData={chosen}
      numColumns={4}
      keyExtractor={({ packeName }) => packeName}
      renderItem={({ item }) => {
        const on = item.packeName === chosen;
        return (
          <Press
            role={chosen === undefined ? 'button' : 'radio'}
            aria-checked={chosen === undefined ? undefined : on}
            style={styles.app}
            onPress={() => onPress(item)}
          >
            <CommonImage name="deviceunit/videoplayer" uri={item.http} style={styles.icon} />
            <Text numberOfLines={1} style={[styles.name, on && styles.chosenName]}>
              {item.appName}
            </Text>
          </Press>
        );
      }}
    />
  );
}

const useStyles = makeStyles((theme, size) => ({
  app: { width: '25%', paddingVertical: size(20), alignItems: 'center', gap: size(14) },
  icon: { width: size(100), height: size(100), borderRadius: size(24) },
  name: { maxWidth: '90%', fontSize: size(24), color: theme.textDefault },
  chosenName: { color: theme.categoryRunOn },
}));
