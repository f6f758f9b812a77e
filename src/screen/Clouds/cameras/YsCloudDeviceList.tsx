import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { confirm } from '#/common/overlay/confirm';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';
import { CaptionLink } from '../list/CaptionLink';
import { Caption, CloudPage } from '../list/CloudPage';
import { openRegistration } from '../list/openCloudDevice';
import { useCloudList } from '../list/useCloudList';
import { deletionQuestion } from '../questions';
import { useCloudAuth } from '../signIn/useCloudAuth';

/** The cameras that the service sees through its own link to the camera cloud. */
export function YsCloudDeviceList({ urlPrefix }: { urlPrefix: string }) {
  const styles = useStyles();
  const t = useText();
  const oneAtATime = useOneAtATime();
  const startAuth = useCloudAuth(urlPrefix);
  const list = useCloudList(() => ServiceApi.getYsAddListDTO());
  const { lst = [], showSelfEntry, needAuth, canAuth, canDel, authUrl } = list.data ?? {};
  const authorise = () => startAuth(authUrl, list.reload);

  async function revoke() {
    if (!(await confirm(deletionQuestion('combined_confirm_deleting_this_auth')))) return;
    await isAccepted(ServiceApi.delCloudAuth({ urlPrefix }));
    // Also after a failure: only the answer may have been lost.
    list.reload();
  }

  return (
    <CloudPage
      separate
      list={list}
      needAuth={needAuth}
      caption={
        <Caption text={t('请选择需要添加的监控')}>
          {showSelfEntry ? <CaptionLink text={t('个人开发者授权')} after="common_next" onPress={() => goTo('YsAuthOldScreen')} /> : null}
        </Caption>
      }
      rows={lst.map(({ uuid, name = '', structName }) => ({
        title: name,
        value: structName,
        titleStyle: styles.name,
        onPress: () => openRegistration(urlPrefix, uuid),
      }))}
      bar={
        <>
          {canDel ? (
            <Button
              small
              label={t('删除授权')}
              style={[styles.button, styles.revoke]}
              labelStyle={styles.revokeLabel}
              onPress={() => oneAtATime(revoke)}
            />
          ) : null}
          {needAuth || canAuth ? (
            <Button small={!needAuth} label={t(needAuth ? 'auth' : '重新授权')} style={styles.button} onPress={authorise} />
          ) : null}
        </>
      }
    />
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  name: { maxWidth: size(350) },
  button: { flexShrink: 1 },
  revoke: { backgroundColor: theme.revokeButton },
  revokeLabel: { color: theme.refuseTextColor },
}));
