import { ActivityIndicator } from 'react-native';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { PageBody } from '#/common/page/PageBody';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { makeStyles, useTheme } from '#/theme/theme';
import { TOP_LEVEL } from './levels';

/** Makes a gateway ready to bind a wall panel. The service reports no result: the panel appears in the gateway's list. */
export default function ThinkHomeDeviceAddScreen({ params: { parentId = TOP_LEVEL } }: { params: ParamsOf<'ThinkHomeDeviceAddScreen'> }) {
  const styles = useStyles();
  const { theme } = useTheme();
  const t = useText();
  const oneAtATime = useOneAtATime();
  return (
    <PageBody>
      {/* It turns all the time and stands for no request, so a screen reader skips it. */}
      <ActivityIndicator size="large" aria-hidden color={theme.logo} style={styles.waiting} />
      <Button label={t('beigin')} onPress={() => oneAtATime(() => isAccepted(ServiceApi.ready4BindPanel({ gateDeviceId: parentId })))} />
    </PageBody>
  );
}

const useStyles = makeStyles((_theme, size) => ({ waiting: { height: size(480) } }));
