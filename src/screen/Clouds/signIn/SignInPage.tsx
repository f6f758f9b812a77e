import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { PageBody } from '#/common/page/PageBody';
import { WebPage, type Props as WebPageProps } from '#/common/page/WebPage';
import { isWebAddress } from '#/core/format/check';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';

type Props = Pick<WebPageProps, 'onMessage' | 'onLoaded'> & { url?: string };

/** An outside cloud's own sign-in page. It gets nothing of the app's login, nor of whoever signed in there before. */
export function SignInPage({ url, ...page }: Props) {
  const styles = useStyles();
  const t = useText();
  if (!isWebAddress(url)) return <CommonEmptyView />;
  return (
    <PageBody>
      <WebPage
        incognito
        key={url}
        name={t('login_auth')}
        source={{ uri: url, headers: { 'Cache-Control': 'no-cache' } }}
        style={styles.page}
        {...page}
      />
    </PageBody>
  );
}

const useStyles = makeStyles(colors, (theme) => ({ page: { flex: 1, backgroundColor: theme.signInPage } }));
