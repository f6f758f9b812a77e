import { useOneAtATime } from '#/common/button/useOneAtATime';
import { PagedList } from '#/common/list/PagedList';
import { systemAlert } from '#/common/overlay/confirm';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { sleep } from '#/core/format/check';
import { jumpScreen } from '#/core/links/jumpScreen';
import { usePages } from '#/core/loading/usePages';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { confirmClear } from './confirmClear';
import { NoticeCard } from './NoticeCard';

const pageSize = 10;
/** Keeps one long swipe from loading page after page. */
const NEXT_PAGE_DELAY = 500;

async function loadPage(pageNo: number) {
  if (pageNo > 1) await sleep(NEXT_PAGE_DELAY);
  const page = await ServiceApi.getSystemNotifyMsgPageDTO({ pageNo, pageSize });
  return { items: page.list, more: pageNo * pageSize < (page.total ?? 0) };
}

export default function SystemNoticeScreen() {
  const t = useText();
  const oneAtATime = useOneAtATime();
  const pages = usePages(loadPage);

  function cleared() {
    pages.clear();
    void systemAlert({ title: t('operation_success'), onlyOneButton: true, cancelText: t('ok') });
  }

  async function clear() {
    if (await confirmClear('sure_clear_system_message')) await ServiceApi.clearSystemNotifyMsg().then(cleared, () => {});
  }

  return (
    <BasePage
      headerTitle={t('SystemNotice_notify')}
      headerRight={[{ text: t('clear'), iconName: 'common_clear', onPress: () => oneAtATime(clear) }]}
    >
      <PagedList
        pages={pages}
        data={pages.items}
        threshold={0.5}
        aria-label={t('system_message')}
        showsVerticalScrollIndicator={false}
        renderItem={({ item: { title, content, logTime, clickUrl } }) => (
          <NoticeCard
            picture="home/system_notice"
            title={title}
            content={content}
            time={logTime}
            // The card has room for one line only.
            onPress={() =>
              clickUrl
                ? jumpScreen(clickUrl)
                : void systemAlert({ title, content, moreLines: true, onlyOneButton: true, cancelText: t('ok') })
            }
          />
        )}
        empty={<CommonEmptyView type="common" title={t('no_data')} />}
      />
    </BasePage>
  );
}
