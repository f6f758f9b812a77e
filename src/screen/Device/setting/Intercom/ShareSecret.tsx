import { useRef } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { CommonImage } from '#/common/display/CommonImage';
import { toast } from '#/common/overlay/toast';
import { PageBody } from '#/common/page/PageBody';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { shareView } from '#/platform/shareView';
import { makeStyles } from '#/theme/theme';
import { colors } from './colors';

/** A visitor's password as a card that can be sent to them. */
export default function ShareSecret({ params: { unit, homeName } }: { params: ParamsOf<'ShareSecret'> }) {
  const styles = useStyles();
  const t = useText();
  const oneAtATime = useOneAtATime();
  const card = useRef<View>(null);
  useHeader({
    onRight: () =>
      oneAtATime(async () => card.current && shareView(card.current, t('分享给朋友')).catch(() => toast(t('operation_failed')))),
  });
  const { qrcodeUrl, tempKey, counts = 0, beginTime = '', endTime = '' } = unit;
  const lines = [
    `${t('有效次数')}：${t('times_count', { count: counts })}`,
    `${t('start_time')}：${beginTime}`,
    `${t('end_time')}：${endTime}`,
  ];
  return (
    <PageBody>
      <ScrollView contentContainerStyle={styles.page}>
        <View ref={card} collapsable={false} style={styles.card}>
          <Text style={styles.home}>{homeName}</Text>
          <View style={styles.plate}>
            {qrcodeUrl ? <CommonImage captured uri={qrcodeUrl} style={styles.code} /> : <View style={styles.code} />}
          </View>
          <Text style={styles.caption}>{t('开门密码')}</Text>
          <View style={styles.box}>
            <Text style={styles.password}>{tempKey}</Text>
          </View>
          {lines.map((line) => (
            <Text key={line} style={styles.line}>
              {line}
            </Text>
          ))}
        </View>
      </ScrollView>
    </PageBody>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  page: { alignItems: 'center', paddingVertical: size(40) },
  card: {
    width: size(694),
    maxWidth: '100%',
    alignItems: 'center',
    padding: size(40),
    gap: size(20),
    borderRadius: size(30),
    backgroundColor: theme.cardBackground,
  },
  home: { textAlign: 'center', fontSize: size(40), fontWeight: '600', color: theme.textDefault },
  plate: { padding: size(20), borderRadius: size(24), backgroundColor: theme.qrPlate },
  code: { width: size(560), height: size(560) },
  caption: { marginTop: size(10), fontSize: size(28), color: theme.listTextSub },
  box: { paddingVertical: size(16), paddingHorizontal: size(60), borderRadius: size(20), backgroundColor: theme.chosenTint },
  password: { fontSize: size(50), fontWeight: '500', fontVariant: ['tabular-nums'], color: theme.musicTabSelectText },
  line: { fontSize: size(26), fontVariant: ['tabular-nums'], color: theme.listTextMain },
}));
