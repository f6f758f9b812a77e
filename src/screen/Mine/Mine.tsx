import { Fragment } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { alertCameraRefused, PermissionAudio, PermissionCamera } from '#/common/overlay/permission';
import { BasePage } from '#/common/page/BasePage';
import { Card } from '#/common/list/Card';
import { CardColumns } from '#/common/list/SettingList';
import { CommonImage } from '#/common/display/CommonImage';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { Press } from '#/common/button/Press';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { sleep } from '#/core/format/check';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { os } from '#/platform/deviceInfo';
import { openInHome } from '#/screen/Home/shared/openInHome';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsWide } from '#/theme/useScreenScale';
import { HomeActions } from './HomeActions';
import { menu } from './menu';
import { UpdateRow } from './UpdateRow';

const LONGEST_PULL = 2_000;

async function scan() {
  const mayLook = await PermissionCamera(alertCameraRefused);
  await PermissionAudio();
  if (mayLook) goTo('ScanScreen');
}

export default function Mine() {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const oneAtATime = useOneAtATime();
  const isWide = useIsWide();
  const {
    data: member,
    loading,
    failed,
    refresh,
  } = useLoad((options) => ServiceApi.getMemberCenter({}, options), [], { shows: 'member', retries: true });

  return (
    <BasePage showSky showHeader={false} showDarkBg>
      <View style={styles.top}>
        <Press aria-label={t('scan')} style={styles.scan} onPress={() => oneAtATime(scan)}>
          <AppIcon name="mine_scan" size={size(40)} color={theme.textDefault} />
        </Press>
      </View>
      <PullToRefresh loading={!member && loading && !failed} onRefresh={() => Promise.race([refresh(), sleep(LONGEST_PULL)])}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <Press style={styles.user} onPress={() => goTo('PersonInfoScreen')}>
            <CommonImage name="common/member" uri={member?.memberAvatarUrl} style={styles.avatar} />
            <View style={styles.words}>
              <Text numberOfLines={1} style={styles.name}>
                {member?.nickName || '-'}
              </Text>
              <Text style={styles.tel}>{member?.tel}</Text>
            </View>
          </Press>
          <View style={isWide && styles.wide}>
            <HomeActions />
          </View>
          <CardColumns
            cards={menu.map((group) => (
              <Card key={group[0].label}>
                {group.map(({ label, glyph, opens, ...row }, index) => (
                  <Fragment key={label}>
                    {label === 'feedback' && os === 'android' && <UpdateRow />}
                    <ListSettingItem
                      title={t(label)}
                      icon={glyph}
                      iconColor={theme.listLeftIcon}
                      topLine={index > 0}
                      onPress={() => ('inHome' in row ? void openInHome(() => goTo(opens)) : goTo(opens))}
                    />
                  </Fragment>
                ))}
              </Card>
            ))}
          />
        </ScrollView>
      </PullToRefresh>
    </BasePage>
  );
}

const useStyles = makeStyles((theme, size) => ({
  top: { zIndex: 1, height: size(90), alignItems: 'flex-end', justifyContent: 'flex-end' },
  scan: { marginRight: size(21), marginBottom: -size(24), padding: size(24) },
  content: { paddingBottom: size(30) },
  user: { flexDirection: 'row', alignItems: 'center', gap: size(20), paddingTop: size(24), paddingBottom: size(40), paddingLeft: size(58) },
  avatar: { width: size(100), height: size(100), borderRadius: size(50) },
  words: { width: size(500), gap: size(12) },
  name: { fontSize: size(34), fontWeight: '500', color: theme.textDefault },
  // In line with the columns below.
  wide: { marginHorizontal: size(18) },
  tel: { minHeight: size(30), fontSize: size(24), color: theme.listTextRight },
}));
