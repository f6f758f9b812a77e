import { show } from '#/common/overlay/show';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { PopupFooter } from '#/common/button/PopupFooter';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useLoad } from '#/core/loading/useLoad';
import { useText } from '#/locales/text';
import { OftenUnit } from '../shared/OftenUnit';
import { OftenUnitLayout } from '../shared/OftenUnitLayout';
import { confirmOverwrite, SetUpSheet } from './SetUpSheet';

/** Shows the favourites that the home suggests to its members. True after OK, unless it suggests none. */
export const showDefaultOftenUnitListPopup = async ({ needConfirm = false } = {}) =>
  (await show<boolean>((close) => <DefaultFavourites needConfirm={needConfirm} onAnswer={close} />).answer) ?? false;

function DefaultFavourites({ needConfirm, onAnswer }: { needConfirm: boolean; onAnswer: (chosen: boolean) => void }) {
  const t = useText();
  const { data, loading, reload } = useLoad(() => ServiceApi.getHomeFavConfigList());

  async function ok() {
    // Those that the list still waits for can be imported, too.
    const hasNone = data?.length === 0;
    if (hasNone || !needConfirm || (await confirmOverwrite())) onAnswer(!hasNone);
  }

  return (
    <SetUpSheet name={t('home_default_config')} footer={<PopupFooter okPress={ok} />}>
      {!data ? (
        <NotLoaded loading={loading} reload={reload} />
      ) : data.length > 0 ? (
        <OftenUnitLayout dataSource={data} renderItem={(item) => <OftenUnit item={item} disabledOperation />} />
      ) : (
        <CommonEmptyView type="data" title={t('no_data')} />
      )}
    </SetUpSheet>
  );
}
