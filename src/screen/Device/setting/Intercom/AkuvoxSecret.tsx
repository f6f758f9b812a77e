import { ScrollView, Text, View } from 'react-native';
import { ADD_BUTTON_ROOM, DragFloatButton } from '#/common/button/DragFloatButton';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { SwipeRow } from '#/common/list/SwipeRow';
import { confirm } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { PageBody } from '#/common/page/PageBody';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { getHomeId } from '#/core/account/session';
import { isEditRefused } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { useOnReturn } from '#/navigation/useOnReturn';
import type { IntercomTempKey } from '#/service/akuvox';
import { makeStyles } from '#/theme/theme';
import { colors } from './colors';

/** The passwords that open a door for visitors. */
export default function AkuvoxSecret({ params: { deviceId } }: { params: ParamsOf<'AkuvoxSecret'> }) {
  const styles = useStyles();
  const t = useText();
  const oneAtATime = useOneAtATime();
  const list = useLoad((options) => ServiceApi.getTempKeyList({ deviceId }, options), [deviceId], { shows: 'settings' });
  useOnReturn(list.reloadSilently);
  const home = useLoad(() => ServiceApi.getInviteMemberForm({ homeId: getHomeId() }, { silent: true }), [], { retries: true });

  async function remove(tempKey: string) {
    if (isEditRefused()) return;
    if (!(await confirm({ content: t('是否删除该临时密码'), okText: t('ok1'), danger: true }))) return;
    const deleted = await ServiceApi.delTempKey({ deviceId, tempKey }, { loading: true }).then(
      () => true,
      () => false,
    );
    if (deleted) toast(t('del_success'));
  }

  if (!list.data) return <NotLoaded {...list} />;
  const add = () => goTo('AddSecret', { deviceId });
  return (
    <PageBody>
      <PullToRefresh onRefresh={list.refresh}>
        <ScrollView contentContainerStyle={[styles.list, list.data.length > 0 && styles.filled]}>
          {list.data.map((unit) => (
            <SwipeRow
              key={unit.tempKey}
              name={unit.tempKey}
              style={styles.card}
              right={[{ text: t('delete'), type: 'delete', onPress: () => oneAtATime(() => remove(unit.tempKey)) }]}
            >
              <PasswordCard unit={unit} onPress={() => goTo('ShareSecret', { unit, homeName: home.data?.homeName })} />
            </SwipeRow>
          ))}
          {list.data.length === 0 ? <CommonEmptyView type="common" onPicture={add} /> : null}
        </ScrollView>
      </PullToRefresh>
      <DragFloatButton label={t('新增临时密码')} onClick={add} />
    </PageBody>
  );
}

function PasswordCard({ unit, onPress }: { unit: IntercomTempKey; onPress: () => void }) {
  const styles = useStyles();
  const t = useText();
  const { beginTime = '', endTime = '', tempKey, counts = 0, valid } = unit;
  const lines: [string, string | number][] = [
    [t('start_time'), beginTime],
    [t('end_time'), endTime],
    [t('临时密码'), tempKey],
    [t('有效次数'), counts],
  ];
  return (
    <Press style={styles.password} onPress={onPress}>
      {lines.map(([label, value]) => (
        <Text key={label} style={styles.line}>
          {`${label}：`}
          <Text style={value === tempKey && styles.secret}>{value}</Text>
        </Text>
      ))}
      <View style={[styles.badge, !valid && styles.lapsed]}>
        <Text style={[styles.badgeText, !valid && styles.lapsedText]}>{t(valid ? '生效中' : '已失效')}</Text>
      </View>
      <Text style={styles.more}>{t('查看二维码')}</Text>
    </Press>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  list: { flexGrow: 1, paddingTop: size(20), paddingBottom: size(220), paddingHorizontal: size(28) },
  filled: { paddingBottom: ADD_BUTTON_ROOM },
  card: { marginBottom: size(20), borderRadius: size(30), backgroundColor: theme.listCard, boxShadow: theme.cardShadow },
  password: { padding: size(30), gap: size(16) },
  line: { fontSize: size(26), fontVariant: ['tabular-nums'], color: theme.listTextMain },
  secret: { fontWeight: '600', color: theme.musicTabSelectText },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingVertical: size(8),
    paddingHorizontal: size(24),
    borderBottomLeftRadius: size(20),
    backgroundColor: theme.chosenTint,
  },
  badgeText: { fontSize: size(22), color: theme.musicTabSelectText },
  lapsed: { backgroundColor: theme.lapsedBadge },
  lapsedText: { color: theme.listTextSub },
  more: { position: 'absolute', right: size(30), bottom: size(30), fontSize: size(24), color: theme.listTextRight },
}));
