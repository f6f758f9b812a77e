import { useState } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { SettingList } from '#/common/list/SettingList';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useOnReturn } from '#/navigation/useOnReturn';
import { Tick } from '#/screen/Pick/records/Tick';
import type { TelCallProduct } from '#/service/pay';
import { makeStyles, useTheme } from '#/theme/theme';
import { buy } from './payments';

const methods = { weChat: 0, alipay: 1 };

/** Sells packages of phone calls, which scenes can make. */
export default function CallPurchaseScreen() {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const oneAtATime = useOneAtATime();
  const [tapped, setTapped] = useState<string>();
  const { data, loading, reload } = useLoad(async () => {
    const form = await ServiceApi.getTelCallOrderBuyForm({}, { loading: true });
    setTapped(undefined);
    return form;
  });
  useOnReturn(reload);
  const [method, setMethod] = useState(methods.weChat);
  if (!data) return <NotLoaded loading={loading} reload={reload} />;

  const { homeName, remainNum = 0, products = [], showWxPay, showAliPay } = data;
  const chosen = products.find(({ id }) => id === tapped) ?? products[0];

  async function submit() {
    if (!chosen) return toast(t('please_select_amount_pay'));
    // Alipay is on offer where the service says so, but nothing takes its payments yet.
    if (method !== methods.weChat || !showWxPay) return toast(t('please_select_valid_pay'));
    const payment = await buy(chosen.id);
    if (payment) goTo('PayResult', payment);
  }

  const methodRow = (value: number, title: string, picture: 'scene/wxpay' | 'scene/alipay') => ({
    title,
    picture,
    arrow: false,
    children: <Tick on={method === value} />,
    onPress: () => setMethod(value),
  });
  return (
    <SettingList
      groups={[
        <View key="band" style={styles.band}>
          <CommonImage fills name="scene/purchase_band_dark" />
          <View style={styles.line}>
            <AppIcon name="scene_project" size={size(40)} color={theme.textDefault} />
            <Text numberOfLines={1} style={styles.home}>
              {homeName}
            </Text>
          </View>
          <Text style={styles.left}>{t('calls_left', { count: remainNum })}</Text>
        </View>,
        <View key="packages" role="radiogroup" style={styles.packages}>
          {products.map((product) => (
            <Package key={product.id} product={product} chosen={product === chosen} onPress={() => setTapped(product.id)} />
          ))}
        </View>,
        <View key="hint" style={[styles.line, styles.hint]}>
          <AppIcon name="scene_notice" size={size(32)} color={theme.listTextSub} />
          <Text style={styles.hintText}>{t('order_valid_tip')}</Text>
        </View>,
        {
          rows: [
            showWxPay && methodRow(methods.weChat, t('weChat_pay'), 'scene/wxpay'),
            showAliPay && methodRow(methods.alipay, t('alipay'), 'scene/alipay'),
          ],
        },
      ]}
    >
      <Button label={t('submit')} onPress={() => oneAtATime(submit)} />
    </SettingList>
  );
}

function Package({ product: { num = 0, amount }, chosen, onPress }: { product: TelCallProduct; chosen: boolean; onPress: () => void }) {
  const styles = useStyles();
  const t = useText();
  return (
    <Press role="radio" aria-checked={chosen} style={[styles.package, chosen && styles.chosen]} onPress={onPress}>
      <Text adjustsFontSizeToFit numberOfLines={2} style={styles.calls}>
        {t('combined_number_of_calls', { count: num })}
      </Text>
      <Text numberOfLines={1} style={styles.price}>
        {t('combined_price_value1_yuan', { value1: amount })}
      </Text>
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  band: {
    height: size(224),
    marginTop: size(20),
    marginHorizontal: size(28),
    justifyContent: 'center',
    gap: size(24),
    borderRadius: size(30),
    overflow: 'hidden',
  },
  line: { paddingHorizontal: size(40), flexDirection: 'row', alignItems: 'center', gap: size(14) },
  home: { flexShrink: 1, fontSize: size(32), fontWeight: '500', color: theme.textDefault },
  // The telephone stands at the right.
  left: { paddingLeft: size(40), paddingRight: size(250), fontSize: size(28), fontVariant: ['tabular-nums'], color: theme.textDefault },
  packages: { marginTop: size(30), marginHorizontal: size(28), flexDirection: 'row', flexWrap: 'wrap', gap: size(20) },
  package: {
    width: size(216),
    // Three stand in a row, however their widths and gaps are rounded.
    maxWidth: '31%',
    minHeight: size(162),
    paddingHorizontal: size(12),
    paddingVertical: size(16),
    alignItems: 'center',
    justifyContent: 'center',
    gap: size(12),
    borderRadius: size(30),
    borderWidth: size(2),
    borderColor: theme.listCard,
    backgroundColor: theme.listCard,
    boxShadow: theme.cardShadow,
  },
  chosen: { borderColor: theme.logo },
  calls: { textAlign: 'center', fontSize: size(32), fontWeight: '500', color: theme.listTextMain },
  price: { fontSize: size(24), color: theme.listTextSub },
  hint: { marginVertical: size(20) },
  hintText: { flexShrink: 1, fontSize: size(24), color: theme.listTextSub },
}));
