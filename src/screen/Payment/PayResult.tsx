import { useState } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { CommonImage } from '#/common/display/CommonImage';
import { PageBody } from '#/common/page/PageBody';
import { useText } from '#/locales/text';
import { goBack, goBackToFirst, goTo, type ParamsOf } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { Outcome, payAgain, type Payment } from './payments';

/** Says whether an order is paid. For one that isn't, nothing is ever charged that may have been taken already. */
export default function PayResult({ params }: { params: ParamsOf<'PayResult'> }) {
  const styles = useStyles();
  const t = useText();
  const oneAtATime = useOneAtATime();
  const [payment, setPayment] = useState<Payment>({
    orderNo: params.orderNo ?? '',
    payNo: params.payNo ?? '',
    // A browser keeps it as text.
    resultMode: Number(params.resultMode ?? Outcome.paid),
  });
  const { orderNo, payNo, resultMode } = payment;
  const isPaid = resultMode === Outcome.paid;
  const isTaken = resultMode === Outcome.taken;

  async function retry() {
    if (!orderNo || !(payNo || isTaken)) return goBack();
    const next = await payAgain(payment);
    if (next) setPayment(next);
  }

  return (
    <PageBody>
      <View style={styles.page}>
        {isTaken ? null : <CommonImage name={isPaid ? 'scene/pay_success' : 'scene/pay_failed'} style={styles.picture} />}
        <Text role="heading" style={styles.outcome}>
          {t(isPaid ? 'order_payment_success' : isTaken ? 'processing' : 'order_payment_failed')}
        </Text>
        <Text selectable style={styles.order}>{`${t('order_number')}：${orderNo}`}</Text>
        {isPaid ? (
          <Button label={t('back')} onPress={goBack} />
        ) : (
          <Button label={t(isTaken ? 'refresh' : 'repayment')} onPress={() => oneAtATime(retry)} />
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
