import { useRef, useState, type RefObject } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { toast } from '#/common/overlay/toast';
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

function useTemporaryPassword(deviceId: string, kind: Kind, allowedFrom: RefObject<number>) {
  const { read } = kinds[kind];
  const current = useLoad(() => read({ deviceId, regenerate: 0 }), [deviceId, kind]);
  const [renewed, setRenewed] = useState<string>();
  const oneAtATime = useOneAtATime();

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

  return { ...current, password: renewed ?? current.data?.password ?? '', regenerate: () => oneAtATime(regenerate) };
}

/** The sheet with the password for a visitor. */
export function TemporaryPassword({ kind, ...opened }: Opened & { kind: Kind }) {
  const t = useText();
  /** When the next password may be generated. It outlives the sheet. */
  const allowedFrom = useRef(0);
  return (
    <PanelSheet {...opened} titled name={t('开门密码')}>
      <Password kind={kind} allowedFrom={allowedFrom} />
    </PanelSheet>
  );
}

/** Loaded each time the sheet opens, because an earlier password may have expired. */
function Password({ kind, allowedFrom }: { kind: Kind; allowedFrom: RefObject<number> }) {
  const styles = useStyles();
  const t = useText();
  const { password, regenerate, loading, failed } = useTemporaryPassword(usePageDevice().uuid, kind, allowedFrom);
  const copy = async () => toast(t((await copyText(password)) ? 'combined_copy_successfully' : 'operation_failed'));
  const none = loading ? '' : t(failed ? 'loadFailed' : 'combined_please_regenerate');
  return (
    <>
      <Text style={password ? styles.password : styles.none}>{password || none}</Text>
      <Text style={styles.validity}>{password ? t(kinds[kind].validity) : ''}</Text>
      <View style={styles.keys}>
        <Button small kind="quiet" label={t('重新生成')} style={styles.key} onPress={regenerate} />
        <Button small label={t('copy')} disabled={!password} dimmed={!password} style={styles.key} onPress={() => void copy()} />
      </View>
    </>
  );
}

const useStyles = makeStyles((theme, size) => {
  const line = { textAlign: 'center', lineHeight: size(130), color: theme.textDefault } as const;
  return {
    password: { ...line, fontSize: size(100), fontWeight: '300', letterSpacing: size(8), fontVariant: ['tabular-nums'] },
    none: { ...line, fontSize: size(36) },
    validity: {
      minHeight: size(30),
      marginTop: size(10),
      marginHorizontal: size(40),
      textAlign: 'center',
      fontSize: size(24),
      lineHeight: size(30),
      color: theme.listTextSub,
    },
    keys: { margin: size(60), marginBottom: size(40), flexDirection: 'row', gap: size(40) },
    key: { flex: 1 },
  };
});
