import { ScrollView } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { Card } from '#/common/list/Card';
import { NameLines } from '#/common/list/NameLines';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { useDevice } from '#/core/home/useDevice';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { makeStyles, useTheme } from '#/theme/theme';

/** Asks through which gateway a Wi-Fi device is to join. */
export default function HostChoose({ params }: { params: ParamsOf<'HostChoose'> }) {
  const styles = useStyles();
  const t = useText();
  const { data, loading, reload } = useLoad(() => ServiceApi.getAllHostId());
  const hostIds = data?.filter(Boolean) ?? [];

  function body() {
    if (loading && hostIds.length === 0) return <CommonListLoading />;
    if (hostIds.length === 0) return <CommonEmptyView type="device" title={t('no_gateway')} btnText={t('refresh')} onPress={reload} />;
    return (
      <ScrollView contentContainerStyle={styles.list}>
        {hostIds.map((hostId) => (
          <GatewayCard key={hostId} hostId={hostId} onPress={() => goTo('AddWifiDeviceScreen', { ...params, hostId })} />
        ))}
      </ScrollView>
    );
  }
  return <BasePage headerTitle={t('combined_select_gateway')}>{body()}</BasePage>;
}

/** The service gives ids only. The home has a name for most of them. */
function GatewayCard({ hostId, onPress }: { hostId: string; onPress: () => void }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const { name } = useDevice(hostId);
  return (
    <Card>
      <Press style={styles.row} onPress={() => onPress()}>
        <AppIcon name="list_block_gateway_2" size={size(48)} color={theme.logo} />
        <NameLines name={name || hostId} desc={name && hostId} />
        <AppIcon name="common_next" size={size(30)} color={theme.listTextRightIcon} />
      </Press>
    </Card>
  );
}

const useStyles = makeStyles((_, size) => ({
  list: { width: '100%', maxWidth: size(1000), alignSelf: 'center', paddingBottom: size(40) },
  row: { minHeight: size(120), paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(24) },
}));
