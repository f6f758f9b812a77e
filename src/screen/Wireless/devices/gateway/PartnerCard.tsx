import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { RowButton } from '#/common/button/RowButton';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { Card } from '#/common/list/Card';
import { adminOnly } from '#/core/home/rights';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { push } from '#/navigation/goTo';
import type { HostDetailInfo } from '#/service/host';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../../shared/colors';
import { runAction } from '../../shared/runAction';
import { isBound } from './isBound';

type Props = { deviceId: string; detail: HostDetailInfo };

/** The gateways that work under this one, or the one above it. */
export function PartnerCard({ deviceId, detail }: Props) {
  const t = useText();
  const { theme, size } = useTheme(colors);
  const { gatewayRole, childHostInfo = [], parentHostInfo: parent } = detail;
  const parentId = parent?.hostId;

  if (gatewayRole === 1 && childHostInfo.length > 0)
    return (
      <GatewayRow
        title={t('sub_gateway')}
        detail={`${t('device_list')} ${childHostInfo.filter(isBound).length}`}
        connected={detail.gwConnectStatus}
        onPress={() => push('WirelessQelGatewayList', { deviceId })}
      >
        <AppIcon name="common_next" size={size(30)} color={theme.listTextRightIcon} />
      </GatewayRow>
    );
  if (gatewayRole !== 2) return null;

  async function unbind(mainId: string) {
    const question = { title: t('unbind'), content: t('confirm_unbind_gateway'), okText: t('ok1'), cancelText: t('cancel') };
    const call = () => ServiceApi.removeSubGateway({ deviceId: mainId, subDeviceId: deviceId });
    await runAction({ question, call, done: t('解绑成功') });
  }
  return (
    <GatewayRow
      title={t('parent_gateway')}
      detail={parent?.hostName || parentId || '--'}
      connected={detail.gwConnectStatus}
      onPress={parentId ? () => push('WirelessQelGetewayScreen', { deviceId: parentId, deviceName: parent.hostName }) : undefined}
    >
      {parentId ? <RowButton filled quiet label={t('unbind')} onPress={adminOnly(() => unbind(parentId))} /> : null}
    </GatewayRow>
  );
}

type RowProps = {
  title: string;
  detail: string;
  /** Whether it is linked with its partner, where that is known. */
  connected?: boolean | null;
  onPress?: () => void;
  /** Stands at the end. */
  children?: ReactNode;
};

/** A card that names a gateway and opens it. */
export function GatewayRow({ title, detail, connected, onPress, children }: RowProps) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme(colors);
  return (
    <Card style={styles.card}>
      <Press style={styles.open} disabled={!onPress} onPress={() => onPress?.()}>
        <AppIcon name="list_block_gateway_2" size={size(52)} color={theme.subRole} />
        <View style={styles.words}>
          <View style={styles.line}>
            <Text numberOfLines={1} style={styles.title}>
              {title}
            </Text>
            {connected == null ? null : (
              <>
                <CommonImage name={connected ? 'common/bind_logo' : 'common/unbind_yellow'} style={styles.link} />
                <Text numberOfLines={1} style={styles.detail}>
                  {t(connected ? 'bind_connected' : 'bind_unconnected')}
                </Text>
              </>
            )}
          </View>
          <Text numberOfLines={1} style={styles.detail}>
            {detail}
          </Text>
        </View>
      </Press>
      {children}
    </Card>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: { minHeight: size(140), paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(12) },
  open: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: size(24), paddingVertical: size(24) },
  words: { flex: 1, gap: size(6) },
  line: { flexDirection: 'row', alignItems: 'center', gap: size(8) },
  title: { flexShrink: 1, fontSize: size(28), fontWeight: '500', color: theme.listTextMain },
  link: { width: size(32), height: size(32) },
  detail: { fontSize: size(24), color: theme.subTitleTextColor },
}));
