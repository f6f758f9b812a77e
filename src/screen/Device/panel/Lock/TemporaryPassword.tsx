import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { toast } from '#/common/ask/toast';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow, useText } from '#/locales/text';
import { copyText } from '#/platform/clipboard';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { PanelSheet, type Opened } from '../kit/PanelSheet';

const kinds = {
  dsm: { read: ServiceApi.getDynamicPassword, validity: '有效时间30分钟' },
  djlock: { read: ServiceApi.getDJPassword, validity: '当天有效，有效次数为一次' },
} as const;

type Kind = keyof typeof kinds;

const PAUSE_MS = 60_000;

function useTemporaryPassword(deviceId: string, kind: Kind) {
  const { read } = kinds[kind];
  const current = useLoad(() => read({ deviceId, regenerate: 0 }), [deviceId, kind]);
  const [renewed, setRenewed] = useState<string>();
  const allowedFrom = useRef(0);
  const alone = useOneAtATime();

  async function regenerate() {
    if (Date.now() < allowedFrom.current) return toast(textNow('请求过于频繁，请1分钟后再试'));
    await read({ deviceId, regenerate: 1 }).then(
      (answer) => {
        allowedFrom.current = Date.now() + PAUSE_MS;
        setRenewed(answer.password);
      },
      // The request shows its own failure.
      () => {},
    );
  }

  return { password: renewed ?? current.data?.password ?? '', regenerate: () => alone(regenerate) };
}

/** The sheet with the password for a visitor. It loads the password while it is still closed. */
export function TemporaryPassword({ kind, ...opened }: Opened & { kind: Kind }) {
  const styles = useStyles();
  const t = useText();
  const { password, regenerate } = useTemporaryPassword(usePageDevice().uuid, kind);
  const copy = async () => toast(t((await copyText(password)) ? 'combined_copy_successfully' : 'operation_failed'));
  return (
    <PanelSheet {...opened} titled name={t('开门密码')}>
      <Text style={password ? styles.password : styles.none}>{password || t('combined_please_regenerate')}</Text>
      <Text style={styles.validity}>{t(kinds[kind].validity)}</Text>
      <View style={styles.keys}>
        <Button small kind="quiet" label={t('重新生成')} style={styles.key} onPress={regenerate} />
        <Button small label={t('copy')} disabled={!password} dimmed={!password} style={styles.key} onPress={() => void copy()} />
      </View>
    </PanelSheet>
  );
}

const useStyles = makeStyles((theme, size) => {
  const line = { textAlign: 'center', lineHeight: size(130), color: theme.textDefault } as const;
  return {
    password: { ...line, fontSize: size(100), fontWeight: '300', letterSpacing: size(8), fontVariant: ['tabular-nums'] },
    none: { ...line, fontSize: size(36) },
    validity: { marginTop: size(10), marginHorizontal: size(40), textAlign: 'center', fontSize: size(24), color: theme.listTextSub },
    keys: { margin: size(60), marginBottom: size(40), flexDirection: 'row', gap: size(40) },
    key: { flex: 1 },
  };
});
