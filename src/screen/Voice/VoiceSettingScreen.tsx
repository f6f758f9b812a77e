import { useOneAtATime } from '#/common/button/useOneAtATime';
import { SettingList } from '#/common/list/SettingList';
import { choose } from '#/common/overlay/choose';
import { confirm } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { adminOnly } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';

/** Ends the link with Apple Home. */
export default function VoiceSettingScreen() {
  const styles = useStyles();
  const t = useText();
  const oneAtATime = useOneAtATime();
  // Without the bridges, a reset that is meant for one of them would reset them all.
  const { data: bridges, loading, reload } = useLoad(async () => (await ServiceApi.getNetDeviceList({ appId: 'homekit' })).list ?? []);
  if (!bridges) return <NotLoaded loading={loading} reload={reload} />;

  async function reset() {
    const options = (bridges ?? []).map(({ uuid, name }) => ({ label: name, value: uuid }));
    const netDeviceId = options.length > 1 ? await choose(t('reset'), options) : undefined;
    if (options.length > 1 && !netDeviceId) return;
    if (!(await confirm({ title: t('hint'), content: t('confirm_reset_homekit'), danger: true }))) return;
    const { code, msg } = await ServiceApi.resetHomeKit({ netDeviceId });
    toast(code === '200' ? t('combined_reset_successfully') : msg || t('combined_reset_failed'));
  }

  return (
    <SettingList
      groups={[
        {
          rows: [
            { title: 'HomeKit', value: t('reset'), valueStyle: styles.reset, arrow: false, onPress: adminOnly(() => oneAtATime(reset)) },
          ],
        },
      ]}
    />
  );
}

const useStyles = makeStyles((theme) => ({ reset: { color: theme.musicTabSelectText } }));
