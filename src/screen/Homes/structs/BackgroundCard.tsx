import { CommonImage } from '#/common/display/CommonImage';
import { SettingCard } from '#/common/list/SettingList';
import { getRoomBgImg } from '#/img/backgrounds';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';

/** The row that shows a room's background: the uploaded one, else the built-in one, else none. */
export function BackgroundCard({ bgUrl, bgIndex, onPress }: { bgUrl?: string; bgIndex?: string; onPress: () => void }) {
  const styles = useStyles();
  const t = useText();
  const picture = bgUrl || bgIndex ? <CommonImage uri={bgUrl} name={getRoomBgImg(bgIndex)} fit="cover" style={styles.picture} /> : null;
  return <SettingCard rows={[{ title: t('room_backgroud'), children: picture, onPress }]} />;
}

const useStyles = makeStyles((_, size) => ({ picture: { width: size(200), height: size(64), borderRadius: size(20) } }));
