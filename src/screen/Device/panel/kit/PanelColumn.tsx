import type { ReactNode } from 'react';
import { ScrollView, View, type StyleProp, type ViewStyle } from 'react-native';
import { makeStyles, useLook, Zoom } from '#/theme/theme';
import { useScreenScale, useZoom } from '#/theme/useScreenScale';
import { PageText } from './PageText';

/** A panel as one centred column whose `Gap`s share the free height. On a short screen it scrolls. `footer` stays at the bottom edge. */
export function PanelColumn({ footer, children }: { footer?: ReactNode; children: ReactNode }) {
  const styles = useStyles();
  const { bottom } = useScreenScale();
  return (
    <View style={styles.page}>
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.column, !footer && { paddingBottom: bottom }]}
      >
        {children}
      </ScrollView>
      {footer}
    </View>
  );
}

/** Free space, in proportion to the weights of the column's other gaps. */
export function Gap({ weight }: { weight: number }) {
  const { size } = useLook();
  return <View style={{ flexGrow: weight, minHeight: size(20) }} />;
}

/** Around the main picture or dial of a page, which is larger on a tablet. Its children must take their sizes inside it. */
export const Stage = ({ children }: { children: ReactNode }) => <Zoom by={useZoom()}>{children}</Zoom>;

/** Draws its children paler while the device is off. Their words can still be read. What the device measures is never dimmed. */
export function Dimmed({ when, style, children }: { when: boolean; style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const styles = useStyles();
  return <View style={[styles.centred, when && styles.dimmed, style]}>{children}</View>;
}

/** Readings side by side. An entry that is `false` is left out; the line keeps its height. */
export function ReadingsLine({ texts }: { texts: readonly (string | false)[] }) {
  return <View style={useStyles().readings}>{texts.map((text, index) => (text ? <PageText key={index}>{text}</PageText> : null))}</View>;
}

const useStyles = makeStyles((_, size) => ({
  page: { flex: 1 },
  column: { flexGrow: 1, alignItems: 'center' },
  centred: { alignItems: 'center' },
  dimmed: { opacity: 0.75 },
  readings: {
    minHeight: size(40),
    alignItems: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: size(44),
    rowGap: size(8),
    paddingHorizontal: size(28),
  },
}));
