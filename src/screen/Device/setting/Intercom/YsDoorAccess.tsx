import { useEffect, useEffectEvent, useRef } from 'react';
import { Text, View } from 'react-native';
import { RowButton } from '#/common/button/RowButton';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { choose } from '#/common/overlay/choose';
import { confirm } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { isEditRefused } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import { useHasRoute } from '#/navigation/useHasRoute';
import type { DoorAccessPerson } from '#/service/ys';
import { makeStyles } from '#/theme/theme';
import { useSettings } from '../context';
import { SettingRows } from '../kit/SettingRows';
import { connectTerminal } from './ConnectTerminal';
import { loginOf, stateOf, validityText } from './doorPersons';
import { uploadFace } from './facePhoto';
import { useSlowChange } from './useSlowChange';

const KNOWN = 1;
const CONNECTED = 2;
const accepted = { code: '200' };

/** A terminal at the door that knows faces: its connection, and who may come in. */
export default function YsDoorAccess() {
  const styles = useStyles();
  const t = useText();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const config = useLoad((options) => ServiceApi.getYsDoorAccessExConfig({ deviceId }, options), [deviceId], { retries: true });
  const change = useSlowChange(config.reload);
  const hasRoute = useHasRoute();
  const { syncStatus: status, extraInfo, persons = [] } = config.data ?? {};

  /** What the user waits for. A toast tells how it ended when the next configuration arrives. */
  const awaited = useRef<'connection' | 'person'>(undefined);
  const toastOutcome = useEffectEvent((answer: typeof config.data) => {
    if (!answer || !awaited.current) return;
    const failure = answer.persons?.map((person) => stateOf(t, person)).find(({ failed }) => failed);
    if (awaited.current === 'connection') toast(t(answer.syncStatus === CONNECTED ? 'connection_success' : 'connection_failed'));
    else if (failure) toast(failure.text);
    awaited.current = undefined;
  });
  useEffect(() => toastOutcome(config.data), [config.data]);

  async function connect() {
    if (isEditRefused()) return;
    if (!(await connectTerminal(deviceId, loginOf(extraInfo)))) return;
    change({ send: async () => accepted }, () => (awaited.current = 'connection'));
  }

  async function open({ personNo, personName = '' }: DoorAccessPerson) {
    if (isEditRefused()) return;
    const what = await choose(personName, [
      { label: t('resynchronize'), value: 'person' as const },
      { label: t('retransmit_face'), value: 'face' as const },
      { label: t('delete_person'), value: 'delete' as const, danger: true },
    ]);
    if (what === 'delete' && !(await confirm({ title: personName, content: t('confirm_delete'), danger: true }))) return;
    const toldOf = () => (awaited.current = 'person');
    if (what === 'person') change({ send: () => ServiceApi.downPersonImg({ deviceId, personNo }) }, toldOf);
    if (what === 'delete') change({ send: () => ServiceApi.delPersonInfo({ deviceId, personNo }), waitMs: 2000 }, toldOf);
    const img = what === 'face' ? await uploadFace() : undefined;
    if (img) change({ send: () => ServiceApi.downPersonImg({ deviceId, personNo, img }) }, toldOf);
  }

  function sync() {
    if (!isEditRefused()) change({ send: () => ServiceApi.syncPersons({ deviceId }) });
  }

  async function add() {
    if (await askScreen('YsDoorAccessCardEditScreen', { deviceId })) change({ send: async () => accepted });
  }

  const head = (
    <View key="head" style={styles.head}>
      <Text style={styles.title}>{t('user_setting')}</Text>
      <RowButton long label={t('combined_sync_user')} onPress={sync} />
      {hasRoute('YsDoorAccessCardEditScreen') ? <RowButton long label={t('combined_add_user')} onPress={() => void add()} /> : null}
    </View>
  );
  const rows = persons.map((person) => (
    <ListSettingItem
      key={person.personNo}
      title={person.personName ?? ''}
      explain={validityText(t, person)}
      avatar={{ uri: person.imgUrl }}
      value={stateOf(t, person).text}
      onPress={() => void open(person)}
    />
  ));
  return (
    <SettingRows
      device={device}
      groups={[
        (status === KNOWN || status === CONNECTED) && {
          rows: [
            {
              title: t('establish_communication'),
              value: t(status === CONNECTED ? 'connected' : 'not_connected'),
              onPress: () => void connect(),
            },
          ],
        },
        status === CONNECTED && { rows: [head, ...rows] },
      ]}
    />
  );
}

const useStyles = makeStyles((theme, size) => ({
  // Long words go to further lines.
  head: {
    minHeight: size(100),
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: size(16),
    paddingVertical: size(16),
    paddingRight: size(30),
  },
  title: { flexGrow: 1, fontSize: size(28), color: theme.listTextMain },
}));
