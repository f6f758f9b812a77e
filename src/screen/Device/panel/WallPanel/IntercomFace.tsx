import { View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { makeStyles } from '#/theme/theme';
import { SwitchBtnHor } from './SwitchBtnHor';

/** The panel's front with the marks of its four keys, two at each side. */
export function IntercomFace({ bound }: { bound: readonly boolean[] }) {
  const styles = useStyles();
  const mark = (index: number) => <SwitchBtnHor title={String(index + 1)} status={bound[index]} right={index % 2 === 1} />;
  return (
    <View style={styles.face}>
      <View style={styles.side}>
        {mark(0)}
        {mark(2)}
      </View>
      <CommonImage name="panel/wall/akuvoxImg" style={styles.picture} />
      <View style={styles.side}>
        {mark(1)}
        {mark(3)}
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  face: {
    width: size(694),
    maxWidth: '100%',
    alignSelf: 'center',
    marginTop: size(40),
    paddingVertical: size(40),
    paddingHorizontal: size(30),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: size(45),
    backgroundColor: theme.listCard,
    boxShadow: theme.cardShadow,
  },
  side: { alignSelf: 'stretch', justifyContent: 'space-evenly' },
  picture: { width: size(420), height: size(280) },
}));
