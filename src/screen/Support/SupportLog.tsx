import { ScrollView, Text, View } from 'react-native';
import { Card } from '#/common/list/Card';
import { NotLoaded } from '#/common/page/NotLoaded';
import { PageBody } from '#/common/page/PageBody';
import { useLoad } from '#/core/loading/useLoad';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import type { Desk } from './desks';
import { PhotoGrid } from './PhotoGrid';

export function SupportLog({ desk }: { desk: Desk }) {
  const styles = useStyles();
  const t = useText();
  const log = useLoad(() => desk.list());
  if (log.loading || log.failed) return <NotLoaded {...log} />;
  return (
    <PageBody>
      <ScrollView role="list" contentContainerStyle={styles.page}>
        {log.data?.list?.map(({ typeName, createTime, content, files = [], status }, index) => (
          <Card key={index} role="listitem" style={styles.card}>
            <View style={styles.top}>
              <Text numberOfLines={1} style={styles.type}>
                {typeName || t('unknown')}
              </Text>
              <Text style={styles.time}>{createTime}</Text>
            </View>
            <Text style={styles.content}>{content}</Text>
            {files.length > 0 ? <PhotoGrid urls={files} /> : null}
            {desk.statusText ? <Text style={styles.status}>{t(desk.statusText(status))}</Text> : null}
          </Card>
        ))}
      </ScrollView>
    </PageBody>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { width: '100%', maxWidth: size(750), alignSelf: 'center', paddingBottom: size(80) },
  card: { paddingVertical: size(30), paddingRight: size(30), gap: size(12) },
  top: { flexDirection: 'row', alignItems: 'center', gap: size(20) },
  type: { flex: 1, fontSize: size(28), fontWeight: '500', color: theme.listTextMain },
  time: { fontSize: size(24), fontVariant: ['tabular-nums'], color: theme.listTime },
  content: { fontSize: size(26), lineHeight: size(36), color: theme.listDesc },
  status: { textAlign: 'right', fontSize: size(24), color: theme.categoryRunOn },
}));
