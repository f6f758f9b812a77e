/*
 * Shows what the robot is doing, offers four setups and runs it with two buttons. The device's
 * values go through robotState, which decides the buttons, the status text and whether setups may
 * be opened, and through robotSetup, which gives the current settings. The chosen areas live in
 * this component alone and are used when a run begins, whereas the other three dialogs write their
 * own settings. Both starting and resuming go through `start`, which picks between the plain
 * command and the service's cleaning of areas.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { Loading } from '#/common/overlay/Loading';
import { toast } from '#/common/overlay/toast';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { cleanRoomTasks, MOP_ONLY, robotFault, robotSetup, robotState } from '#/device/appliance/robot';
import { modeFunctions, powerFunctions, routeFunctions } from '#/device/appliance/robotTables';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { makeStyles, useTheme } from '#/theme/theme';
import { ChoiceTile, TileGrid } from '../../kit/ChoiceTile';
import { Fold, PanelColumn } from '../../kit/PanelColumn';
import { RunBar, type RunButton } from '../../kit/RunBar';
import { StagePicture } from '../../kit/StagePicture';
import { startOnce } from '../../kit/startOnce';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { StatusLine } from '../StatusLine';
import { WarningBar } from '../WarningBar';
import { AreaDialog, type AreaChoice } from './AreaDialog';
import { ChooseModeDialog } from './ChooseModeDialog';
import { CleanPowerDialog, RouteDialog } from './dialogs';

/** A command takes so long before the robot shows that it follows. */
const COMMAND_MS = 2000;

type SheetName = 'area' | 'mode' | 'power' | 'route';

/** The robot vacuum. */
export default function DreameS50Pro() {
  const styles = useStyles();
  const t = useText();
  const { device, values, write } = usePanelDevice();
  // One name for all sheets, so at most one of them is open at a time.
  const [opened, setOpened] = useState<SheetName>();
  // Undefined is the whole home. The choice is not stored, so it is gone once the panel is
  // unmounted.
  const [areas, setAreas] = useState<AreaChoice>();
  const state = robotState(values);
  const { mode, suction, route } = robotSetup(values);

  // The tiles are dimmed but can still be pressed while the robot works, so the refusal is made
  // here and tells its reason. Suction is also refused while the robot only mops.
  function open(sheet: SheetName) {
    if (!state.idle) return toast(t('请先结束当前任务'));
    if (sheet === 'power' && mode === MOP_ONLY) return toast(t('只拖地不能选择吸力'));
    setOpened(sheet);
  }

  // The overlay closes by the clock and not by the answer, so it neither waits for a slow request
  // nor ends early on a failed one.
  function waitForRobot() {
    const overlay = Loading.show();
    setTimeout(() => overlay.close(), COMMAND_MS);
  }

  // The message appears only once `sent` has resolved to a true value. Actions without `said`,
  // such as 'complete_task', show the overlay and no message.
  async function command(action: string, said?: string) {
    waitForRobot();
    const { sent } = write([{ funNo: 'clean_c_action', value: action }]);
    if (said && (await sent)) toast(said);
  }

  /** Rejects when the robot's maker refuses, which has then shown why. */
  async function cleanAreas(areaIds: AreaChoice) {
    waitForRobot();
    // The areas are sent together with the suction of this moment. A rejection skips the toast
    // below and goes on to the caller, so the start is not announced when it failed.
    await ServiceApi.selectCleaning({ deviceId: device.openDeviceId ?? '', funVal: cleanRoomTasks(areaIds, suction) });
    toast(t('开始工作'));
  }

  // Areas matter only for a new run. With areas [3, 5] and 'resume' as the first button, `chosen`
  // is undefined and the robot gets 'start_clean', which carries on with its task.
  function start(said: string) {
    const chosen = state.first === 'start' ? areas : undefined;
    // An empty list means that areas were asked for but none is picked, so nothing starts.
    // Undefined passes this test and cleans the whole home.
    if (chosen?.length === 0) toast(t('please_select'));
    else startOnce(device.uuid, ['status'], () => (chosen ? cleanAreas(chosen) : command('start_clean', said)));
  }

  // Typed by the states that robotState can give, so a new state without a button here fails to
  // compile.
  const first: Record<typeof state.first, RunButton> = {
    start: { icon: 'kavra_running', label: t('开始清洁'), lit: true, onPress: () => start(t('开始工作')) },
    pause: { icon: 'kavra_pause', label: t('暂停清洁'), lit: true, onPress: () => void command('pause_clean', t('暂停工作')) },
    resume: { icon: 'kavra_running', label: t('继续清洁'), lit: true, onPress: () => start(t('继续工作')) },
  };
  // The page of the base is opened with the device's own uuid, not with the `openDeviceId` that
  // the service's requests use.
  const second: Record<typeof state.second, RunButton> = {
    end: { icon: 'kavra_fsr_stop', label: t('结束任务'), onPress: () => void command('complete_task') },
    charge: { icon: 'kavra_fsr_charge', label: t('返回充电'), onPress: () => void command('start_charge') },
    base: { icon: 'cleaner_clean', label: t('基站'), onPress: () => goTo('BaseSetting', { deviceId: device.uuid }) },
  };

  // `entry` is undefined when the device reports a value that its table lacks; the tile then shows
  // its title without text or icon. The area tile reads 'local_area' as soon as `areas` is set,
  // even to an empty list.
  const setups = [
    { sheet: 'area', title: '清洁区域', entry: { text: areas ? 'local_area' : '全局', icon: 'cleaner_clean' } },
    { sheet: 'mode', title: '清洁模式', entry: modeFunctions.find(({ value }) => value === mode) },
    { sheet: 'power', title: '吸力设置', entry: powerFunctions.find(({ value }) => value === suction) },
    { sheet: 'route', title: '路线偏好', entry: routeFunctions.find(({ value }) => value === route) },
  ] as const;
  // Ties a sheet to its name in `opened`. All four dialogs stay mounted and differ only in
  // `visible`, so state kept inside them survives closing.
  const dialog = (sheet: SheetName) => ({ visible: opened === sheet, onClose: () => setOpened(undefined) });
  return (
    <PanelColumn footer={<RunBar buttons={[first[state.first], second[state.second]]} />}>
      <WarningBar text={robotFault(values, t)} />
      <View style={styles.upper}>
        <Picture openDeviceId={device.openDeviceId} />
        <StatusLine texts={[t(state.text)]} resting={!!state.idle} />
      </View>
      <Fold />
      <View style={styles.tiles}>
        <TileGrid>
          {setups.map(({ sheet, title, entry }) => (
            <ChoiceTile
              key={sheet}
              title={t(title)}
              text={entry && t(entry.text)}
              icon={entry?.icon}
              dimmed={!state.idle}
              onPress={() => open(sheet)}
            />
          ))}
        </TileGrid>
      </View>
      <AreaDialog {...dialog('area')} chosen={areas} onOk={setAreas} />
      <ChooseModeDialog {...dialog('mode')} />
      <CleanPowerDialog {...dialog('power')} />
      <RouteDialog {...dialog('route')} />
    </PanelColumn>
  );
}

/** The service's picture of this very model, or ours. */
function Picture({ openDeviceId }: { openDeviceId: string | undefined }) {
  const { size } = useTheme();
  // No id gives an empty string instead of a request. As that counts as no picture, the built-in
  // one shows in this case as well as until the service has answered.
  const { data } = useLoad(async () => (openDeviceId ? ServiceApi.getDeviceImg({ deviceId: openDeviceId }) : ''), [openDeviceId]);
  const box = { width: size(460), height: size(460) };
  return data ? <CommonImage uri={data} style={box} /> : <StagePicture name="panel/robot/dreame" width={460} />;
}

const useStyles = makeStyles((_, size) => ({
  upper: { alignSelf: 'stretch', alignItems: 'center', gap: size(30), paddingTop: size(20) },
  tiles: { alignSelf: 'stretch', paddingTop: size(30), paddingBottom: size(20) },
}));
