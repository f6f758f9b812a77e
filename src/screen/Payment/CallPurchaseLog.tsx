import { ScrollView, Text, View } from 'react-native';
import { Card } from '#/common/list/Card';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { PageBody } from '#/common/page/PageBody';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { useHeader } from '#/navigation/useHeader';
import { useOnReturn } from '#/navigation/useOnReturn';
import { makeStyles } from '#/theme/theme';

/** The user's orders of phone calls. */
export default function CallPurchaseLog() {
  const styles = useStyles();
  const t = useText();
  const { data, loading, reload } = useLoad(() => ServiceApi.getTelCallOrderListDTO({}));
  useOnReturn(reload);
  useHeader({ showBuy: data?.showBuy === true });
  if (!data) return <NotLoaded loading={loading} reload={reload} />;
  if (!data.list?.length) return <CommonEmptyView type="common" title={t('no_data')} />;
  return (
    <PageBody>
      <ScrollView role="list" contentContainerStyle={styles.page}>
        {data.list.map(({ orderNo, payTypeName, content, expireTime = '', amount = '0.00' }) => (
          <Card key={orderNo} role="listitem" style={styles.card}>
            <View style={styles.line}>
              <Text numberOfLines={1} style={styles.order}>{`${t('order_number')}：${orderNo}`}</Text>
              <Text style={styles.small}>{payTypeName}</Text>
            </View>
            <Text style={styles.content}>{content}</Text>
            <View style={styles.line}>
              <Text style={[styles.small, styles.first]}>{`${t('period_validity')}：${expireTime}`}</Text>
              <Text style={styles.small}>{`${t('amount_money')}：${t('combined_price_value1_yuan', { value1: amount })}`}</Text>
            </View>
          </Card>
        ))}
      </ScrollView>
    </PageBody>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { width: '100%', maxWidth: size(750), alignSelf: 'center', paddingBottom: size(80) },
  card: { paddingVertical: size(30), paddingRight: size(30), gap: size(16) },
  line: { flexDirection: 'row', alignItems: 'center', gap: size(20) },
  order: { flex: 1, fontSize: size(28), color: theme.listTextMain },
  content: { fontSize: size(28), color: theme.listTextMain },
  small: { fontSize: size(24), color: theme.listTextSub },
  first: { flex: 1 },
}));
