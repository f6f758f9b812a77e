import { useState } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { CommonImage } from '#/common/display/CommonImage';
import { Card } from '#/common/list/Card';
import { SettingList } from '#/common/list/SettingList';
import { Loading } from '#/common/overlay/Loading';
import { pickPhoto } from '#/common/overlay/pickPhoto';
import { toast } from '#/common/overlay/toast';
import { checkParseInt } from '#/core/format/check';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';

const MAX_PHOTOS = 20;

/** Sends photos to a pad on the wall, which shows them as the family's album. */
export default function FamilyPhoto({ params: { deviceId, picNum } }: { params: ParamsOf<'FamilyPhoto'> }) {
  const styles = useStyles();
  const t = useText();
  const oneAtATime = useOneAtATime();
  const [sent, setSent] = useState(0);
  const count = checkParseInt(picNum) + sent;

  async function send(data: string) {
    const stored = await ServiceApi.uploadFile({ data, scene: 'app_notify_pic', suffix: 'png' });
    const filePath = stored.obj?.filePath;
    return stored.code === '200' && filePath ? ServiceApi.notifyPadPic({ deviceId, filePath }) : { ...stored, code: '404' };
  }

  async function upload() {
    if (count >= MAX_PHOTOS) return toast(t('upload_20_photos'));
    const photo = await pickPhoto();
    if (!photo?.base64) return undefined;
    const overlay = Loading.show();
    const { code, msg } = await send(photo.base64);
    overlay.close();
    if (code !== '200') return toast(msg || t('request_wrong'));
    setSent((photos) => photos + 1);
    return toast(t('upload_success'));
  }

  return (
    <SettingList
      groups={[
        <Card key="album" style={styles.card}>
          <View style={styles.words}>
            <Text style={styles.count}>
              {`${t('uploaded')} `}
              <Text style={styles.number}>{count}</Text>
              {` ${t('photos')}`}
            </Text>
            <Text style={styles.note}>{t('upload_20_photos')}</Text>
          </View>
          <CommonImage name="common/album" style={styles.picture} />
        </Card>,
      ]}
    >
      <Button label={t('upload_pictures')} onPress={() => oneAtATime(async () => upload())} />
    </SettingList>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: { minHeight: size(260), flexDirection: 'row', alignItems: 'center', paddingRight: size(20) },
  words: { flex: 1, gap: size(16) },
  count: { fontSize: size(32), color: theme.textDefault },
  number: { fontSize: size(50), fontWeight: '500', fontVariant: ['tabular-nums'], color: theme.musicTabSelectText },
  note: { fontSize: size(24), lineHeight: size(34), color: theme.listTextSub },
  picture: { width: size(200), height: size(200) },
}));
