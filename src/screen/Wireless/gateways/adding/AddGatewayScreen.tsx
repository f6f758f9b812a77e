import { useState } from 'react';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { ClearableInput } from '#/common/input/ClearableInput';
import { alertCameraRefused, PermissionCamera } from '#/common/overlay/permission';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import { goTo } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { StepPage } from '../../shared/StepPage';
import { useScanning } from '../../shared/useBleScan';
import { useWifiForm } from '../../shared/wifi/useWifiForm';
import { WifiFields } from '../../shared/wifi/WifiFields';
import { addGateway } from './addGateway';
import { askNetworkType } from './askNetworkType';

type Step = 'reset' | 'barcode' | 'wifi';

/** Leads through the adding of a gateway, and on to its Thread network. */
export default function AddGatewayScreen() {
  const styles = useStyles();
  const t = useText();
  const oneAtATime = useOneAtATime();
  const [step, setStep] = useState<Step>('reset');
  const [barcode, setBarcode] = useState('');
  const wifi = useWifiForm();
  const headerTitle = t('添加网关');
  useScanning();

  async function connect(access: Parameters<typeof addGateway>[1]) {
    if (await addGateway(barcode.trim(), access)) goTo('ConfigThreadNetwork', { sn: barcode.trim() });
  }

  async function chooseNetwork() {
    // The service tells the user of a barcode that no gateway has.
    const check = ServiceApi.checkHostCanAdd({ deviceId: barcode.trim() }, { loading: true });
    if (!(await isAccepted(check))) return;
    const type = await askNetworkType();
    if (type === 'wireless') setStep('wifi');
    else if (type) await connect((await check) ? 'ready' : 'wired');
  }

  async function connectToWifi() {
    const access = wifi.checked();
    if (access) await connect(access);
  }

  async function scan() {
    const code = (await PermissionCamera(alertCameraRefused)) ? await askScreen('ScanCodeScreen', {}) : undefined;
    if (code) setBarcode(code);
  }

  if (step === 'reset')
    return (
      <StepPage
        headerTitle={headerTitle}
        title={t('重置网关')}
        name={t('Qel网关')}
        text={t('网关重置提示')}
        picture="wireless/gateway_bg1"
        next={{ label: t('已重置'), onPress: () => setStep('barcode') }}
      />
    );
  if (step === 'barcode')
    return (
      <StepPage
        headerTitle={headerTitle}
        title={t('输入条码')}
        text={t('输入设备背面的条码信息')}
        picture="wireless/gateway_bg2"
        next={barcode.trim() ? { label: t('下一步'), onPress: () => oneAtATime(chooseNetwork) } : undefined}
      >
        <ClearableInput
          placeholder={t('请输入条码信息')}
          enterKeyHint="done"
          verbatim
          value={barcode}
          onChangeText={setBarcode}
          boxStyle={styles.field}
        />
        <Button small kind="quiet" label={t('扫一扫')} style={styles.scan} onPress={() => oneAtATime(scan)} />
      </StepPage>
    );
  return (
    <StepPage
      headerTitle={headerTitle}
      title={t('connectWifi')}
      text={t('enterWifiNameAndPassword')}
      next={{ label: t('下一步'), onPress: () => oneAtATime(connectToWifi) }}
    >
      <WifiFields form={wifi} />
    </StepPage>
  );
}

const useStyles = makeStyles((theme, size) => ({
  field: { minHeight: size(100), paddingHorizontal: size(30), borderRadius: size(24), backgroundColor: theme.inputBack },
  scan: { alignSelf: 'flex-start', borderRadius: size(40) },
}));
