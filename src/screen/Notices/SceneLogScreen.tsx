import { useRef, useState } from 'react';
import { Text } from 'react-native';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { PagedList } from '#/common/list/PagedList';
import { TimelineDay, TimelineRow } from '#/common/list/Timeline';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { adminOnly, useMayEditHome } from '#/core/home/rights';
import type { LoadOptions } from '#/core/loading/useLoad';
import { usePages } from '#/core/loading/usePages';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo, push, type ParamsOf } from '#/navigation/goTo';
import { useHasRoute } from '#/navigation/useHasRoute';
import type { SceneTriggerLog } from '#/service/sceneLog.types';
import { makeStyles } from '#/theme/theme';
import { confirmClear } from './confirmClear';
import { RunFilterRow } from './RunFilterRow';
import { filterFields, runLines, type RunFilter } from './sceneLog';

const pageSize = 50;

async function loadPage(sceneId: string | undefined, filter: RunFilter, pageNo: number, options: LoadOptions) {
  const page = await ServiceApi.getSceneTriggerLog4Page({ sceneId, pageNo, pageSize, ...filterFields(filter) }, options);
  return { items: page.list, more: pageNo * pageSize < (page.total ?? 0) };
}

/** When scenes ran: all of the home, or with `sceneId` one. */
export default function SceneLogScreen({ params: { sceneId } }: { params: ParamsOf<'SceneLogScreen'> }) {
  const t = useText();
  const oneAtATime = useOneAtATime();
  const typed = useRef('');
  const [filter, setFilter] = useState<RunFilter>({ queryKey: '', capturedOnly: false });
  const pages = usePages((pageNo, options) => loadPage(sceneId, filter, pageNo, options), [sceneId, filter]);

  // Typing alone loads nothing, but every refresh searches for the text in the field.
  const narrow = (part: Partial<RunFilter>) => setFilter((last) => ({ ...last, ...part, queryKey: typed.current }));
  const refresh = async () => (typed.current === filter.queryKey ? pages.reload() : narrow({}));

  async function clear() {
    if (!(await confirmClear('sure_clear_scene_log', sceneId ? 'clears_all_scene_logs' : undefined))) return;
    const { code } = await ServiceApi.delTriggerLog();
    if (code === '200') pages.clear();
    toast(`${t(code === '200' ? 'del_success' : 'operation_failed')}！`);
  }

  return (
    <BasePage
      headerTitle={t('combined_scene_log')}
      headerRight={[{ text: t('clear'), iconName: 'common_clear', onPress: adminOnly(() => oneAtATime(clear)) }]}
    >
      <SearchFilterBar placeholderText={t('enter_scene_name')} onType={(text) => (typed.current = text)} searchEnd={refresh} />
      <RunFilterRow filter={filter} onChange={narrow} />
      <PagedList
        pages={{ ...pages, reload: refresh }}
        data={runLines(pages.items)}
        aria-label={t('combined_scene_log')}
        getItemType={({ type }) => type}
        renderItem={({ item }) => (item.type === 'day' ? <TimelineDay tinted {...item} /> : <Run {...item} opensScene={!sceneId} />)}
        empty={<CommonEmptyView type="common" title={t('NoData_nolog')} />}
      />
    </BasePage>
  );
}

function Run({ run, lastOfDay, opensScene }: { run: SceneTriggerLog; lastOfDay: boolean; opensScene: boolean }) {
  const styles = useStyles();
  const t = useText();
  const { uuid, sceneId, logTime = '', desc = '', fromDesc, jump } = run;
  const hasRoute = useHasRoute();
  const mayEdit = useMayEditHome() !== false;
  const canOpen = jump ? hasRoute('NoticeDetailScreen') : opensScene && sceneId && mayEdit;
  const open = () =>
    jump ? goTo('NoticeDetailScreen', { logId: uuid }) : push('AddSceneScreen', { sceneId, title: t('combined_edit_scene') });
  return (
    <TimelineRow
      text={fromDesc ? `${desc} (${fromDesc})` : desc}
      numberOfLines={2}
      lastOfDay={lastOfDay}
      time={
        <>
          {`${logTime} ${t('combined_execute_successfully')}`}
          {canOpen ? <Text style={styles.link}>{`  ${t('combined_look_up_detail_leading_space').trim()}`}</Text> : null}
        </>
      }
      onPress={canOpen ? open : undefined}
    />
  );
}

const useStyles = makeStyles((theme) => ({ link: { color: theme.categoryRunOn } }));
