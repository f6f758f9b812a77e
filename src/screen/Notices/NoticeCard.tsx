import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { Card } from '#/common/list/Card';
import type { PictureName } from '#/img/picture';
import { makeStyles, useTheme } from '#/theme/theme';

type Props = { picture: PictureName; title: string; content?: string; time?: string; onPress?: () => void };

export function NoticeCard({ picture, title, content, time, onPress }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const body = (
    <>
      <CommonImage name={picture} style={styles.picture} />
      <View style={styles.words}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          {time ? <Text style={styles.time}>{time}</Text> : null}
        </View>
        <View style={styles.line}>
          {content ? (
            <Text numberOfLines={1} style={styles.content}>
              {content}
            </Text>
          ) : null}
          {content && onPress ? <AppIcon name="common_next" size={size(30)} color={theme.listTextRightIcon} /> : null}
        </View>
      </View>
      {!content && onPress ? <AppIcon name="common_next" size={size(30)} color={theme.listTextRightIcon} /> : null}
    </>
  );
  return (
    <Card>
      {onPress ? (
        <Press activeOpacity={0.5} style={styles.body} onPress={() => onPress()}>
          {body}
        </Press>
      ) : (
        <View accessible style={styles.body}>
          {body}
        </View>
      )}
    </Card>
  );
}

const useStyles = makeStyles((theme, size) => ({
  body: {
    minHeight: size(140),
    paddingVertical: size(30),
    paddingRight: size(30),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(24),
  },
  picture: { width: size(60), height: size(60) },
  words: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: size(16) },
  title: { flex: 1, fontSize: size(28), fontWeight: '500', color: theme.listTextMain },
  time: { fontSize: size(22), fontVariant: ['tabular-nums'], color: theme.listTime },
  content: { flex: 1, marginTop: size(10), fontSize: size(24), color: theme.listDesc },
}));
