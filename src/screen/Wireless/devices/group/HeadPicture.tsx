import { CommonImage } from '#/common/display/CommonImage';
import type { PictureName } from '#/img/picture';
import type { ChildDevices } from '#/service/wireless';
import { makeStyles } from '#/theme/theme';

const pictures: Partial<Record<string, PictureName>> = {
  sensor: 'wireless/sensor_dark',
  hvac_gw: 'wireless/hvac_gw',
  hvac_gw0: 'wireless/hvac_gw0',
  dido2: 'wireless/dido2',
  hvac_switch: 'wireless/hvac_switch',
  hvac_switchr: 'wireless/hvac_switch',
};

/** The device that carries the others, as the service or its kind names the picture. */
export function HeadPicture({ answer: { imgUrl, imgIndex = '' }, kind }: { answer: ChildDevices; kind?: string }) {
  const styles = useStyles();
  const name = pictures[imgIndex.toLowerCase()] ?? (kind === 'hvac_gw' ? pictures[kind] : undefined);
  if (!imgUrl && !name) return null;
  return <CommonImage uri={imgUrl} name={name} fit="contain" style={styles.picture} />;
}

const useStyles = makeStyles((_, size) => ({
  picture: { width: size(320), height: size(320), marginVertical: size(20), alignSelf: 'center' },
}));
