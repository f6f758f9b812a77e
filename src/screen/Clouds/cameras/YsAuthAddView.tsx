import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { LabeledInput } from '#/common/input/LabeledInput';
import { SettingList, type SettingRow } from '#/common/list/SettingList';
import { pickPositions } from '#/common/overlay/pickPositions';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useLoad } from '#/core/loading/useLoad';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { useUnsavedDraft } from '#/navigation/useUnsavedDraft';
import type { YsSelfAuth } from '#/service/ys';
import { useTheme } from '#/theme/theme';
import { authoriseAccount, CHINA, ELSEWHERE, loadAccount } from './accounts';

/** Takes the key and secret of a developer account. */
export default function YsAuthAddView({ params: { mapId } }: { params: ParamsOf<'YsAuthAddView'> }) {
  const { data, loading, reload } = useLoad(async () => ({ account: mapId ? await loadAccount(mapId) : undefined }), [mapId], {
    once: true,
  });
  return mapId && !data ? <NotLoaded loading={loading} reload={reload} /> : <KeyForm account={data?.account} />;
}

function KeyForm({ account }: { account?: YsSelfAuth }) {
  const t = useText();
  const { theme } = useTheme();
  const leave = useLeave();
  const oneAtATime = useOneAtATime();
  const [appKey, setAppKey] = useState(account?.accessKey ?? '');
  const [appSecret, setAppSecret] = useState(account?.accessSecret ?? '');
  const [isElsewhere, setIsElsewhere] = useState(account?.global === ELSEWHERE);
  useUnsavedDraft({ appKey, appSecret, isElsewhere });
  const [busy, setBusy] = useState(false);
  const polling = useRef<AbortController>(undefined);
  useEffect(() => () => polling.current?.abort(), []);
  const enter = (value1: string) => t('please_enter_named', { value1 });

  async function authorise() {
    polling.current = new AbortController();
    const { signal } = polling.current;
    setBusy(true);
    const { ok, msg } = await authoriseAccount({ appKey, appSecret, global: isElsewhere ? ELSEWHERE : CHINA }, signal).finally(() =>
      setBusy(false),
    );
    if (signal.aborted) return;
    if (ok) leave();
    toast(msg || t(ok ? 'init_success' : 'init_failed'));
  }

  function submit() {
    if (!appKey) toast(enter('AppKey'));
    else if (!appSecret) toast(enter('AppSecret'));
    else oneAtATime(authorise);
  }

  const regions = [t('china'), t('combined_other_region')];
  const pickRegion = () =>
    void pickPositions(t('combined_select_region'), [Number(isElsewhere)], [regions], ([row]) => setIsElsewhere(row === 1));
  const rows: SettingRow[] = [
    <LabeledInput
      key="key"
      verbatim
      maxLength={undefined}
      label="Key"
      placeholder={enter('APPKey')}
      value={appKey}
      onChangeText={setAppKey}
    />,
    <LabeledInput
      key="secret"
      verbatim
      maxLength={undefined}
      secureTextEntry
      label="Secret"
      placeholder={enter('APPSecret')}
      value={appSecret}
      onChangeText={setAppSecret}
    />,
    { title: t('region'), value: regions[Number(isElsewhere)], arrow: 'down', onPress: pickRegion },
  ];
  return (
    <SettingList groups={[{ rows }]}>
      <Button label={t('auth')} dimmed={busy} onPress={submit} />
      {busy ? <ActivityIndicator aria-label={t('loading_tip')} color={theme.logo} /> : null}
    </SettingList>
  );
}
