import { Lottie } from '#/common/display/Lottie';
import { animations, type AnimationName } from '#/img/motion';
import { makeStyles } from '#/theme/theme';
import { Swatches } from '../Swatches';

const names = Object.keys(animations) as AnimationName[];

export default function Animations() {
  const styles = useStyles();
  return <Swatches title="Lottie" width={216} names={names} draw={(name) => <Lottie name={name} loop style={styles.film} />} />;
}

const useStyles = makeStyles((theme, size) => ({
  film: { width: size(200), height: size(200), overflow: 'hidden', borderRadius: size(16), backgroundColor: theme.line4 },
}));
