import { useState } from 'react';
import { View } from 'react-native';
import { Sheet } from '#/common/overlay/Sheet';
import { asDialog, show } from '#/common/overlay/show';
import { toast } from '#/common/overlay/toast';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { Dial } from '#/common/slider/Dial';
import { Reading } from '#/common/slider/Reading';
import { useDeviceList } from '#/core/home/useDevice';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useFun } from '#/core/home/useFun';
import { useLoad } from '#/core/loading/useLoad';
import { directionKeys, type RemoteKey } from '#/device/remoteKey';
import { gradient } from '#/platform/gradient';
import { DeviceInfoContext, usePageDevice } from '#/screen/Device/page/context';
import { GifConfig } from '#/screen/Device/page/GifConfig';
import { CommonSceneDialog } from '#/screen/Device/page/scenes/CommonSceneDialog';
import { CommonFunNoModal } from '#/screen/Device/panel/kit/CommonFunNoModal';
import { CommonItem } from '#/screen/Device/panel/kit/CommonItem';
import { CommonMoreOperationsBox } from '#/screen/Device/panel/kit/CommonMoreOperationsBox';
import { CommonSliderItem } from '#/screen/Device/panel/kit/CommonSliderItem';
import { CommonSwitchItem } from '#/screen/Device/panel/kit/CommonSwitchItem';
import { CommonTextBtnBox } from '#/screen/Device/panel/kit/CommonTextBtnBox';
import { FadeSelectModal } from '#/screen/Device/panel/kit/FadeSelectModal';
import { KeyGrid } from '#/screen/Device/panel/kit/keys/KeyGrid';
import { RingPad } from '#/screen/Device/panel/kit/keys/RingPad';
import { Rocker } from '#/screen/Device/panel/kit/keys/Rocker';
import { ChoiceButton, ButtonRow, SheetButton } from '#/screen/Device/panel/kit/ModeControl';
import { CommonSliderModal, SliderModal, StepperSheet } from '#/screen/Device/panel/kit/SliderModal';
import { useFunSlider } from '#/screen/Device/panel/kit/useFunSlider';
import EnergyConsumption from '#/screen/Device/panel/Sensor/EnergyConsumption';
import { makeStyles, ThemeProvider, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { Sample } from '../Sample';

/** The widgets of device panels, on two devices of the demo home. What is pressed here is really sent. */
export default function Panel() {
  const { scheme } = useTheme();
  const devices = useDeviceList();
  const [heating, amplifier] = ['defaultfloorheat', 'commonpoweramp'].map((kind) => devices.find(({ pageType }) => pageType === kind));
  if (!heating || !amplifier) return <CommonListLoading />;
  return (
    <>
      <Sample name="Floor heating">
        <DeviceInfoContext value={{ ...heating, hasBg: true, sheetColors: GifConfig.hot.sheet?.[scheme] }}>
          <Heating />
        </DeviceInfoContext>
      </Sample>
      <Sample name="Keys on a coloured page">
        <DeviceInfoContext value={{ ...heating, hasBg: true }}>
          <Keys />
        </DeviceInfoContext>
      </Sample>
      <Sample name="Amplifier">
        <DeviceInfoContext value={amplifier}>
          <Amplifier />
        </DeviceInfoContext>
      </Sample>
      <Sample name="Keys of a remote">
        <RemoteKeys />
      </Sample>
      <Sample name="Energy consumption (an empty panel)">
        <EnergyConsumption />
      </Sample>
    </>
  );
}

function Heating() {
  const styles = useStyles();
  const [open, setOpen] = useState<'slider' | 'stepper'>();
  const { on } = useFun(usePageDevice(), 'switch');
  const sheet = { funNo: 'settemp', text: 'Set temperature', unit: '℃', onClose: () => setOpen(undefined) } as const;
  const lock = { isShow: true, trueName: 'Child lock', trueIcon: 'aircon_mode_comfort', falseIcon: 'aircon_mode_eco' } as const;
  return (
    <View style={styles.warm}>
      <ThemeProvider scheme="dark">
        <Temperature disabled={!on} />
      </ThemeProvider>
      <CommonSwitchItem>
        <CommonMoreOperationsBox
          configMap={{ lockingstate: lock, switch: { isShow: true, toggles: true, trueName: 'Heating', falseName: 'Resting' } }}
        />
        <CommonSliderItem funNo="settemp" title="Set temperature" />
        <CommonItem title="CommonSliderModal" onPress={() => setOpen('slider')} />
        <CommonItem title="SliderModal" onPress={() => setOpen('stepper')} />
      </CommonSwitchItem>
      <CommonSliderModal {...sheet} visible={open === 'slider'} leftIcon="aircon_mode_cold" rightIcon="aircon_mode_hot" />
      <SliderModal {...sheet} visible={open === 'stepper'} />
    </View>
  );
}

function Keys() {
  const styles = useStyles();
  const slider = useFunSlider('settemp');
  const presets = [18, 21, 24].map((value) => ({ value, name: `${value}℃`, label: `${value}℃` }));
  return (
    <View style={styles.warm}>
      <ButtonRow>
        <ChoiceButton funNo="settemp" icon="heater_temp" label="ChoiceButton" options={presets} />
        <SheetButton icon="heater_gear" label="Stepper" sheet={(opened) => <StepperSheet {...opened} {...slider} unit="℃" />} />
        <SheetButton
          icon="freshair_mode"
          label="List"
          sheet={(opened) => (
            <FadeSelectModal {...opened} options={presets} currentValue={slider.value} confirm={(value) => slider.onSend(Number(value))} />
          )}
        />
      </ButtonRow>
    </View>
  );
}

function Temperature({ disabled }: { disabled: boolean }) {
  const { theme } = useTheme(colors);
  const slider = useFunSlider('settemp');
  return (
    <Dial name="Dial" color={theme.heat} unit="℃" disabled={disabled} {...slider}>
      <Reading heading="Set temperature" value={slider.value} unit="℃" />
    </Dial>
  );
}

function Amplifier() {
  const device = usePageDevice();
  const { on } = useFun(device, 'switch');
  const source = useFun(device, 'source');
  const [choosing, setChoosing] = useState(false);
  const sources = source.options.map(({ value, name }) => ({ value, label: name }));
  return (
    <View>
      <CommonSliderItem funNo="vol" title="Volume" isVol disabled={!on} />
      <CommonItem
        title="Source"
        content={sources.find(({ value }) => value === source.value)?.label}
        disabled={!on}
        onPress={() => setChoosing(true)}
      />
      <Scenes />
      <CommonTextBtnBox funNoList={['mute']} disabled={!on} />
      <CommonSwitchItem>
        <CommonSliderItem funNo="vol" title="Volume" isVol />
      </CommonSwitchItem>
      <CommonFunNoModal
        name="Source"
        visible={choosing}
        onClose={() => setChoosing(false)}
        configList={sources}
        currentValue={source.value}
        confirm={({ value }) => source.send(value, { hold: true })}
      />
    </View>
  );
}

function RemoteKeys() {
  const { theme } = useTheme(colors);
  const press = (key: RemoteKey) => toast(`pressed ${key.text ?? key.name}`);
  const hold = (key: RemoteKey, held: boolean) => toast(`${held ? 'holding' : 'released'} ${key.text ?? key.name}`);
  const volume = [
    { name: 'volume_up', glyph: 'remote_add' },
    { name: 'volume_down', glyph: 'remote_minus' },
  ] as const;
  return (
    <View style={useStyles().remote}>
      <RingPad keys={directionKeys()} press={press} hold={hold} />
      <Rocker keys={volume} label="VOL" press={press} />
      <KeyGrid
        columns={3}
        keys={[{ text: '1' }, { name: 'mute', glyph: 'remote_mute' }, { name: 'red1', dot: theme.heat }]}
        press={press}
      />
      <KeyGrid
        captions
        columns={3}
        keys={[
          { name: 'home', glyph: 'remote_home' },
          { name: 'menu', glyph: 'remote_menu' },
        ]}
        press={press}
      />
      <KeyGrid shape="word" columns={3} keys={[{ name: 'exit' }, { name: 'help' }]} press={press} />
    </View>
  );
}

function Scenes() {
  const { uuid: deviceId, roomId } = usePageDevice();
  const { data = {} } = useLoad((options) => ServiceApi.getSceneListByDeviceId({ deviceId }, options), [deviceId], { shows: 'scenes' });
  const open = () =>
    void show(
      (close) => (
        <Sheet name="Scenes" height={1132}>
          <CommonSceneDialog sceneData={data} roomId={roomId} close={close} />
        </Sheet>
      ),
      asDialog,
    );
  return <CommonItem title="Scenes" content={String(data.sceneList?.length ?? '')} onPress={open} />;
}

const useStyles = makeStyles(colors, (theme, size) => ({
  remote: { alignItems: 'center', gap: size(40), paddingHorizontal: size(60), overflow: 'hidden' },
  warm: { alignItems: 'center', gap: size(60), paddingVertical: size(50), ...gradient(theme.heatPage) },
}));
