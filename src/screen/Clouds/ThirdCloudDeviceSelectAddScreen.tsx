import { Text, View } from 'react-native';
import { SettingCard, SettingList } from '#/common/list/SettingList';
import { LoadFailed } from '#/common/page/LoadFailed';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { CloudLogo } from './CloudLogo';
import { offeredClouds } from './clouds';

/** The outside clouds that the user may link. */
export default function ThirdCloudDeviceSelectAddScreen() {
  const styles = useStyles();
  const t = useText();
  const { data, failed, reload } = useLoad(() => ServiceApi.getCloudAuthListDTO());
  const rows = offeredClouds(data ?? {}, t).map(({ type, title, urlPrefix, authName = '', logoUrl }) => ({
    title: authName,
    before: <CloudLogo name={authName} uri={logoUrl} />,
    value: t('to_bind'),
    onPress: () => goTo('ThirdCloudDeviceAddScreen', { type, title, urlPrefix }),
  }));
  return (
    <SettingList
      groups={[
        <View key="offer">
          <Text style={styles.notice}>{t('ThirdCloudDevice_tip')}</Text>
          {failed ? <LoadFailed retry={reload} /> : <SettingCard rows={rows} />}
        </View>,
      ]}
    />
  );
}

const useStyles = makeStyles((theme, size) => ({
  notice: { marginTop: size(20), marginHorizontal: size(58), fontSize: size(24), lineHeight: size(34), color: theme.listTextSub },
}));
