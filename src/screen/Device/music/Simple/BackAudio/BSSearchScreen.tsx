import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { LoadFailed } from '#/common/page/LoadFailed';
import { checkParseJson } from '#/core/format/check';
import { useHostPages } from '#/core/music/useHostAnswer';
import { firstText, type Song } from '#/device/musicInfo';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { songsIn } from '../../songRow';
import { useRouteHost } from '../../useRouteHost';
import { SearchHeader } from '../../SearchHeader';
import { SectionPage } from './LibraryFrame';
import { openPlace } from './openPlace';
import type { Place } from './requests';
import { oldPath } from './useLibrary';

type Section = { field: 'singer' | 'album' | 'song'; title: 'singer' | 'album' | 'single'; opens?: (found: Song) => Place };

const sections: readonly Section[] = [
  {
    field: 'singer',
    title: 'singer',
    opens: (found) => ({ type: 'singerSong', id: firstText(found, 'mid'), title: firstText(found, 'singer', 'name') }),
  },
  {
    field: 'album',
    title: 'album',
    opens: (found) => ({ type: 'albumSong', id: firstText(found, 'mid'), title: firstText(found, 'name') }),
  },
  { field: 'song', title: 'single' },
];

/** Suggestions while the user types, from the library of an older BackAudio host. */
export default function BSSearchScreen({ params: { deviceId } }: { params: ParamsOf<'BSSearchScreen'> }) {
  const t = useText();
  const styles = useStyles();
  const device = useRouteHost(deviceId);
  const [keyword, setKeyword] = useState('');
  // Each text is a query of its own, so a late answer to an earlier one is dropped.
  const { items, loading, failed, reload } = useHostPages(
    deviceId,
    async (read) => ({ items: keyword ? [checkParseJson(await read({ type: 'searchPre', keyword }))] : [], more: false }),
    [keyword],
    oldPath,
  );
  const [answer = {}] = items;

  function content() {
    if (!keyword) return null;
    if (loading) return <CommonListLoading />;
    if (failed) return <LoadFailed retry={() => void reload()} />;
    const all = sections.flatMap((section) => {
      const found = songsIn(Object(answer[section.field]).itemList);
      return found.length > 0 ? [{ ...section, found }] : [];
    });
    if (all.length === 0) return <CommonEmptyView type="music" title={t('no_data')} />;
    return all.map(({ field, title, opens, found }) => (
      <Card key={field}>
        <Text role="heading" style={styles.heading}>
          {t(title)}
        </Text>
        {found.map((each, index) => (
          <ListSettingItem
            key={index}
            topLine
            icon="common_search"
            title={[firstText(each, 'name'), firstText(each, 'singer')].filter(Boolean).join(' -- ')}
            onPress={opens && (() => openPlace(deviceId, opens(each)))}
          />
        ))}
      </Card>
    ));
  }
  return (
    <SectionPage device={device} customHeader={<SearchHeader placeholder={t('search')} onType={setKeyword} />}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        {content()}
      </ScrollView>
    </SectionPage>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { flexGrow: 1, paddingTop: size(20), paddingBottom: size(60), gap: size(20) },
  heading: { padding: size(30), paddingBottom: size(20), fontSize: size(28), fontWeight: '500', color: theme.title },
}));
