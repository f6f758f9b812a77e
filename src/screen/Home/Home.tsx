import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { checkTrueOrFalse } from '#/core/format/check';
import { useMainPage } from '#/core/home/mainPage';
import { useHomeId } from '#/core/account/session';
import { useRecommendMode } from '#/core/storage/settings';
import { useText } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { useIsWide, useScreenScale } from '#/theme/useScreenScale';
import { openSortScreen } from './favourites';
import { HomeTop } from './HomeTop';
import { ListTabs, type ListName } from './ListTabs';
import { reloadWholeHome } from './load';
import { NoFavourites, NoPage } from './Nothing';
import { NoHome } from './shared/NoHome';
import { OftenUnit } from './shared/OftenUnit';
import { OftenUnitLayout } from './shared/OftenUnitLayout';
import { useSight } from './shared/useSight';
import { useFetchAhead } from './useFetchAhead';
import { showNewInvitations, useHomeTab } from './useHomeTab';
import { useRoomTabAhead } from './useRoomTabAhead';

export default function Home() {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const { top, left, right, screenWidth, screenHeight } = useScreenScale();
  const wide = useIsWide();
  const page = useMainPage();
  const homeId = useHomeId();
  const recommends = checkTrueOrFalse(useRecommendMode());
  const [chosen, setChosen] = useState<ListName>('common');
  const { sight, onScroll } = useSight(size(560));
  useHomeTab();
  useRoomTabAhead();

  const margin = size(wide ? 46 : 28);
  const list = recommends ? chosen : 'common';
  const units = list === 'common' ? page?.list : page?.recomList;
  const noteUse = useFetchAhead(units);

  function refresh() {
    showNewInvitations();
    return reloadWholeHome();
  }

  function foot() {
    if (!page) return <NoPage key={homeId} />;
    if (list !== 'common') return null;
    if (units?.length) return <Button small kind="quiet" label={t('edit')} style={styles.edit} onPress={openSortScreen} />;
    return page.homeId ? <NoFavourites /> : <NoHome />;
  }

  return (
    <View style={[styles.page, { paddingTop: top, paddingLeft: left, paddingRight: right }]} onTouchStart={noteUse} onTouchMove={noteUse}>
      <View style={styles.sky} />
      <PullToRefresh onRefresh={refresh}>
        <ScrollView
          contentContainerStyle={styles.content}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={50}
          onScroll={onScroll}
        >
          <HomeTop page={page} margin={margin} landscape={screenWidth > screenHeight} />
          {page?.homeId ? <ListTabs chosen={list} onChoose={recommends ? setChosen : undefined} margin={margin} /> : null}
          <OftenUnitLayout
            key={`${page?.homeId} ${list}`}
            dataSource={units}
            columns={wide ? 4 : 2}
            sight={sight}
            renderItem={(item) => <OftenUnit item={item} dataType="home" onLongPress={openSortScreen} />}
          />
          {foot()}
        </ScrollView>
      </PullToRefresh>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  page: { flex: 1, backgroundColor: theme.homePage },
  sky: { position: 'absolute', top: 0, left: 0, right: 0, height: size(480), ...gradient(theme.homeSky) },
  content: { flexGrow: 1 },
  edit: { marginTop: size(20), marginBottom: size(50) },
}));
