import { FlatList, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { BottomModal } from '#/common/overlay/BottomModal';
import { useText } from '#/locales/text';
import type { MoviePart } from '#/service/dodad';
import { makeStyles, useTheme } from '#/theme/theme';
import { PartNumber, PartPicture } from './Parts';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** When new parts come out. */
  note?: string;
  parts: readonly MoviePart[];
  currentId?: string;
  byPicture: boolean;
  /** The current part isn't marked as playing. */
  still?: boolean;
  onPress: (part: MoviePart) => void;
};

/** All parts of a clip. It stays open until its owner closes it. */
export function PartSheet({ visible, onClose, note, parts, currentId, byPicture, still, onPress }: Props) {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme();
  const state = (part: MoviePart) => ({ part, still, current: part.partId === currentId, onPress: () => onPress(part) });
  return (
    <BottomModal name={t('正片列表')} visible={visible} onClose={onClose} style={{ height: byPicture ? '75%' : '50%' }}>
      <View style={styles.head}>
        <Text role="heading" style={styles.title}>
          {t('正片列表')}
        </Text>
        <Press aria-label={t('close_sheet')} hitSlop={size(24)} onPress={onClose}>
          <AppIcon name="common_del" size={size(40)} color={theme.text9} />
        </Press>
      </View>
      {note ? <Text style={styles.note}>{note}</Text> : null}
      <FlatList
        key={String(byPicture)}
        data={parts}
        numColumns={byPicture ? 1 : 6}
        keyExtractor={({ partId }) => partId}
        contentContainerStyle={styles.parts}
        renderItem={({ item }) =>
          byPicture ? (
            <PartPicture beside {...state(item)} />
          ) : (
            <View style={styles.cell}>
              <PartNumber large {...state(item)} />
            </View>
          )
        }
      />
    </BottomModal>
  );
}

const useStyles = makeStyles((theme, size) => ({
  head: { paddingTop: size(36), paddingHorizontal: size(40), flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  title: { fontSize: size(32), fontWeight: '500', color: theme.titleTextColor },
  note: { paddingHorizontal: size(40), paddingTop: size(8), fontSize: size(24), color: theme.subTitleTextColor },
  parts: { padding: size(28), gap: size(20) },
  cell: { width: '16.66%', alignItems: 'center' },
}));
