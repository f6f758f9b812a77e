import { Text } from 'react-native';
import { Button } from '#/common/button/Button';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useMainPage } from '#/core/home/mainPage';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { MainPageInfo } from '#/service/main';
import { makeStyles } from '#/theme/theme';

/** Whether the account belongs to no home yet. Before the first main page nobody knows. */
export const isHomeless = (page: MainPageInfo | undefined) => !!page && !page.homeId;
export const useIsHomeless = () => isHomeless(useMainPage());

const createHome = () => goTo('AddHomeScreen');

/** What a new account sees in every tab. */
export function NoHome() {
  const styles = useStyles();
  const t = useText();
  return (
    <CommonEmptyView type="home" onPicture={createHome}>
      <Text style={styles.tip}>{t('no_home_tip')}</Text>
      <Button small label={t('combined_create_family')} onPress={createHome} />
    </CommonEmptyView>
  );
}

const useStyles = makeStyles((theme, size) => ({
  tip: { marginBottom: size(50), textAlign: 'center', fontSize: size(28), lineHeight: size(40), color: theme.listTextSub },
}));
