import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { ToggleSwitch } from '#/common/button/ToggleSwitch';
import { Card } from '#/common/list/Card';
import { SwipeRow, type SwipeAction } from '#/common/list/SwipeRow';
import { PageBody } from '#/common/page/PageBody';
import { adminOnly } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { useOptimisticSwitch } from '#/core/loading/useOptimisticSwitch';
import { ServiceApi } from '#/core/request/ServiceApi';
import { isAccepted, required } from '#/core/request/accepted';
import { useText } from '#/locales/text';
import { push } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import type { CircRhythmSummary } from '#/service/circRhythm';
import { makeStyles, useTheme } from '#/theme/theme';
import { confirmDeletion, RecordList } from '../list/RecordList';
import { colors } from './colors';
import { Status } from './template';

/** The home's circadian templates. */
export default function CircRhythmScreen() {
  const load = useLoad((options) => required(ServiceApi.getCircRhythmListDTO({}, options)), [], { shows: 'rhythms' });
  const open = (id: string) => push('CircRhythmSetScreen', { id });
  const storeStatus = (id: string, status: number) =>
    load.update((page) => ({ ...page, list: page.list?.map((each) => (each.id === id ? { ...each, status } : each)) }));
  const add = load.data?.canAdd ? () => open('') : undefined;
  useHeader({ onRight: add });
  return (
    <PageBody>
      <RecordList
        items={load.data && (load.data.list ?? [])}
        load={load}
        keyOf={({ id }) => id}
        row={(template) => <TemplateRow template={template} open={open} storeStatus={storeStatus} />}
        onAdd={add}
      />
    </PageBody>
  );
}

type RowProps = {
  template: CircRhythmSummary;
  open: (id: string) => void;
  storeStatus: (id: string, status: number) => void;
};

function TemplateRow({ template: { id, name = '', status, canEdit, canDel }, open, storeStatus }: RowProps) {
  const styles = useStyles();
  const t = useText();
  const { theme } = useTheme(colors);
  const toggle = useOptimisticSwitch(status === Status.on, async (on) => {
    const next = on ? Status.on : Status.off;
    if (await isAccepted(ServiceApi.updateCircRhythmTempStatus({ id, status: next }))) storeStatus(id, next);
  });

  async function remove() {
    const agreed = await confirmDeletion(t('hint'), `${t('combined_confirm_deleting_this_circadian_rhythm')}？`);
    if (agreed) await isAccepted(ServiceApi.delCircRhythmTemp({ id }));
  }

  const editAction: SwipeAction = { text: t('edit'), type: 'primary', onPress: () => open(id) };
  const deleteAction: SwipeAction = { text: t('delete'), type: 'delete', onPress: adminOnly(remove) };
  return (
    <Card>
      <SwipeRow name={name} right={[...(canEdit ? [editAction] : []), ...(canDel ? [deleteAction] : [])]}>
        <View style={styles.row}>
          <Press activeOpacity={0.5} style={styles.opener} onPress={() => open(id)}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
          </Press>
          <ToggleSwitch
            name={name}
            value={toggle.value}
            offColor={status === Status.failed ? theme.failedTrack : undefined}
            onValueChange={adminOnly(toggle.onChange)}
          />
        </View>
      </SwipeRow>
    </Card>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  opener: { flex: 1, height: size(100), justifyContent: 'center' },
  name: { fontSize: size(30), color: theme.listTextMain },
}));
