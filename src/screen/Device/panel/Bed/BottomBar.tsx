import { Text, View } from 'react-native';
import { BottomModal } from '#/common/ask/BottomModal';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { makeStyles, useLook } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { usePageDevice } from '../../page/context';
import { CommonSceneDialog } from '../../page/scenes/CommonSceneDialog';
import { useOpened } from '../kit/ModeControl';

const ENABLED = 1;

/** The bed's page has no tabs, so the ways to its scenes and alarms stand here. */
export function BottomBar() {
  const styles = useStyles();
  const { theme, size } = useLook();
  const t = useText();
  const { bottom } = useScreenScale();
  const { uuid: deviceId, roomId } = usePageDevice();
  const [opened, open] = useOpened();
  const { data = {}, reload } = useLoad(() => ServiceApi.getSceneListByDeviceId({ deviceId }), [deviceId]);
  const enabled = [...(data.sceneList ?? []), ...(data.linkSceneList ?? [])].filter(({ sceneStatus }) => Number(sceneStatus) === ENABLED);
  return (
    <View style={[styles.bar, { paddingBottom: bottom }]}>
      <Press style={styles.item} onPress={open}>
        <AppIcon name="scene" size={size(44)} color={theme.logo} />
        <View style={styles.words}>
          <Text style={styles.name}>{t('场景中心')}</Text>
          <Text style={styles.count}>{`${t('已启用')} ${enabled.length}`}</Text>
        </View>
      </Press>
      <View style={styles.line} />
      <Press style={styles.item} onPress={() => goTo('SimBedTiming', { deviceId })}>
        <AppIcon name="common_time" size={size(44)} color={theme.logo} />
        <Text style={[styles.name, styles.words]}>{t('预约定时')}</Text>
      </Press>
      <BottomModal name={t('场景中心')} {...opened} contextHeight={1132}>
        <CommonSceneDialog sceneData={data} roomId={roomId} fetchData={reload} close={opened.onClose} />
      </BottomModal>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  bar: { flexDirection: 'row', alignItems: 'center', backgroundColor: theme.listCard, boxShadow: theme.barShadow },
  item: {
    flex: 1,
    minHeight: size(120),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: size(20),
    paddingHorizontal: size(20),
  },
  words: { flexShrink: 1 },
  name: { fontSize: size(28), color: theme.textDefault },
  count: { marginTop: size(4), fontSize: size(22), fontVariant: ['tabular-nums'], color: theme.text9 },
  line: { width: size(1), height: size(60), backgroundColor: theme.listLine },
}));
