import { View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { checkParseInt } from '#/core/format/check';
import type { AnimationName } from '#/img/motion';
import type { PictureName } from '#/img/picture';
import { makeStyles } from '#/theme/theme';
import { PageText } from '../../kit/PageText';
import { PanelAnimation } from '../PanelAnimation';
import { usePanelDevice } from '../../kit/usePanelDevice';

type Props = { picture: PictureName; animation: AnimationName; above: string | false; below: string };

/** The PM2.5 value in a ring, with a line above and below it. */
export function AirDial({ picture, animation, above, below }: Props) {
  const styles = useStyles();
  const { values, on } = usePanelDevice();
  return (
    <View style={styles.dial}>
      {on ? <PanelAnimation name={animation} style={styles.animation} /> : null}
      <CommonImage name={picture} style={[styles.picture, !on && styles.resting]} />
      <PageText units={30} style={styles.line}>
        {above}
      </PageText>
      <PageText units={130} allowFontScaling={false} style={styles.number}>
        {String(checkParseInt(values.inpm25)).padStart(3, '0')}
      </PageText>
      <PageText units={30} style={styles.line}>
        {below}
      </PageText>
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  dial: { width: size(560), height: size(560), alignItems: 'center', justifyContent: 'center' },
  animation: { position: 'absolute', top: size(-43), left: size(-43), width: size(646), height: size(646) },
  picture: { position: 'absolute', top: size(20), left: size(20), width: size(520), height: size(520) },
  resting: { opacity: 0.5 },
  line: { minHeight: size(38), maxWidth: size(340) },
  number: { fontWeight: '300' },
}));
