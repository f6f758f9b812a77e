import { useEffect, useRef, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { ToggleSwitch } from '#/common/button/ToggleSwitch';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { AppIcon } from '#/common/display/AppIcon';
import { DialogButtons } from '#/common/overlay/DialogButtons';
import { DialogInput } from '#/common/overlay/DialogInput';
import { Sheet } from '#/common/overlay/Sheet';
import { asDialog, show } from '#/common/overlay/show';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { PageBody } from '#/common/page/PageBody';
import { isEditRefused } from '#/core/home/rights';
import { useDevice } from '#/core/home/useDevice';
import { failure, isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import type { FP2Region } from '#/service/aqara';
import { makeStyles, useTheme } from '#/theme/theme';
import { RegionGrid, useRegions } from '../../panel/Sensor/shared/RegionGrid';

/** Names a presence sensor's regions, and takes them in and out of use. */
export default function AreaConfig({ params: { deviceId } }: { params: ParamsOf<'AreaConfig'> }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  useDevice(deviceId, true);
  const regions = useRegions(deviceId);
  const dialog = useRef<{ close: () => void }>(undefined);
  useEffect(() => () => dialog.current?.close(), []);

  function edit(region: FP2Region) {
    if (isEditRefused()) return;
    dialog.current = show((close) => <RegionDialog deviceId={deviceId} region={region} close={close} />, asDialog);
  }

  if (!regions.data) return <NotLoaded {...regions} />;
  return (
    <PageBody>
      <ScrollView contentContainerStyle={styles.page}>
        <RegionGrid regions={regions.data} onPress={edit} />
        <View style={styles.hint}>
          <AppIcon name="scene_notice" size={size(32)} color={theme.listTextSub} />
          <Text style={styles.hintText}>{t('fp2_tip')}</Text>
        </View>
      </ScrollView>
    </PageBody>
  );
}

/** After a refusal it stays open with what was typed. */
function RegionDialog({ deviceId, region, close }: { deviceId: string; region: FP2Region; close: () => void }) {
  const styles = useStyles();
  const t = useText();
  const oneAtATime = useOneAtATime();
  const [changes, setChanges] = useState<Pick<FP2Region, 'areaName' | 'enable'>>({});
  const { key, keyName = key, areaName = '', enable = false } = { ...region, ...changes };

  /** The service takes name and use together. Another phone may have changed the other one. */
  async function send() {
    const newest = (await ServiceApi.getFP2ConfigDTO({ deviceId })).mapArea?.find((each) => each.key === key);
    if (!newest) throw failure();
    const { areaName: defineName = '', enable = false } = { ...newest, ...changes };
    await ServiceApi.modifyFP2RegionName({ deviceId, key, defineName, enable });
  }

  const save = () =>
    oneAtATime(async () => {
      if (!(await isAccepted(send()))) return;
      toast(t('modify_success_tip'));
      close();
    });

  const hint = t('please_enter_area_alias');
  return (
    <Sheet position="centre" name={keyName} style={styles.box} footer={<DialogButtons okText={t('ok1')} onOk={save} onCancel={close} />}>
      <View style={styles.form}>
        <View style={styles.line}>
          <Text style={styles.name}>{keyName}</Text>
          <ToggleSwitch name={keyName} value={enable} onValueChange={(next) => setChanges({ ...changes, enable: next })} />
        </View>
        <DialogInput
          name={hint}
          placeholder={hint}
          value={areaName}
          onChangeText={(next) => setChanges({ ...changes, areaName: next })}
          onSubmitEditing={save}
        />
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { paddingVertical: size(20), alignItems: 'center' },
  hint: { width: size(694), maxWidth: '100%', flexDirection: 'row', gap: size(10) },
  hintText: { flex: 1, fontSize: size(24), lineHeight: size(32), color: theme.listTextSub },
  box: { width: size(600) },
  form: { padding: size(40), gap: size(24) },
  line: { flexDirection: 'row', alignItems: 'center', gap: size(20) },
  name: { flex: 1, fontSize: size(32), fontWeight: '500', color: theme.textDefault },
}));
