import { useState } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { CommonImage } from '#/common/display/CommonImage';
import { PageBody } from '#/common/page/PageBody';
import { useText } from '#/locales/text';
import { goBack, goBackToFirst, goTo, type ParamsOf } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { payAgain } from './payments';

/** Says whether an order is paid. One that isn't can be paid for again, which first asks whether it has been booked since. */
export default function PayResult({ params }: { params: ParamsOf<'PayResult'> }) {
  const styles = useStyles();
  const t = useText();
  const alone = useOneAtATime();
  const [payment, setPayment] = useState({
    isPaid: Number(params.resultMode ?? 0) === 0,
    isTaken: Number(params.resultMode) === 2,
    orderNo: params.orderNo ?? '',
    payNo: params.payNo ?? '',
  });
  const { isPaid, isTaken, orderNo, payNo } = payment;
  const isWaiting = isTaken && !isPaid;

  async function retry() {
    if (!orderNo || !payNo) return goBack();
    const next = await payAgain({ orderNo, payNo, isTaken });
    if (next) setPayment(next);
  }

  return (
    <PageBody>
      <View style={styles.page}>
        {isWaiting ? null : <CommonImage name={isPaid ? 'scene/pay_success' : 'scene/pay_failed'} style={styles.picture} />}
        <Text role="heading" style={styles.outcome}>
          {t(isPaid ? 'order_payment_success' : isWaiting ? 'processing' : 'order_payment_failed')}
        </Text>
        <Text selectable style={styles.order}>{`${t('order_number')}：${orderNo}`}</Text>
        {isPaid ? (
          <Button label={t('back')} onPress={goBack} />
        ) : (
          <Button label={t(isWaiting ? 'refresh' : 'repayment')} onPress={() => alone(retry)} />
        )}
        {isPaid ? (
          <Button kind="quiet" label={t('combined_look_up_order')} onPress={() => goTo('CallPurchaseLog')} />
        ) : (
          <Button kind="quiet" label={t('home_page')} onPress={goBackToFirst} />
        )}
      </View>
    </PageBody>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { flex: 1, paddingTop: size(100), alignItems: 'center', gap: size(30) },
  picture: { width: size(288), height: size(288) },
  outcome: { fontSize: size(36), fontWeight: '500', color: theme.textDefault },
  order: { marginBottom: size(50), fontSize: size(28), color: theme.listTextSub },
}));
