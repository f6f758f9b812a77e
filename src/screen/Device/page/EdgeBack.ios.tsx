import { useRef } from 'react';
import { View } from 'react-native';
import { touchOf } from '#/common/slider/touchOf';
import { goBack } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';

/** The tabs take every swipe, so a strip above them keeps the one from the left edge that leads back. */
export function EdgeBack() {
  const styles = useStyles();
  const start = useRef({ identifier: '', pageX: 0 });
  const gone = useRef(false);
  return (
    <View
      style={styles.strip}
      onStartShouldSetResponder={() => true}
      onResponderGrant={({ nativeEvent: { identifier, pageX } }) => void (start.current = { identifier, pageX })}
      onResponderMove={(event) => {
        // A thumb that only holds the phone may rest here while another finger moves.
        if (gone.current || touchOf(event, start.current.identifier).pageX - start.current.pageX <= 50) return;
        gone.current = true;
        goBack();
      }}
    />
  );
}

const useStyles = makeStyles((_, size) => ({
  strip: { position: 'absolute', left: 0, top: size(88), bottom: size(100), width: size(20) },
}));
