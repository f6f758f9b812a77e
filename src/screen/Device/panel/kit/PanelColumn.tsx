import { Children, isValidElement, useState, type ReactNode } from 'react';
import { ScrollView, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { makeStyles, useTheme, Zoom } from '#/theme/theme';
import { useIsLow, useScreenScale, useZoom } from '#/theme/useScreenScale';
import { PageText } from './PageText';

/**
 * A panel as one centred column whose `Gap`s share the free height. In a low window what follows its `Fold` stands beside the rest.
 * Where there is no room for all of it, it scrolls. `footer` stays at the bottom edge.
 */
export function PanelColumn({ footer, children }: { footer?: ReactNode; children: ReactNode }) {
  const styles = useStyles();
  const { bottom } = useScreenScale();
  const isLow = useIsLow();
  const pieces = Children.toArray(children);
  const fold = pieces.findIndex((piece) => isValidElement(piece) && piece.type === Fold);
  const folds = isLow && fold >= 0 && fold < pieces.length - 1;
  const half = folds ? styles.half : styles.unfolded;
  const isUnder = (piece: ReactNode) => folds && isValidElement(piece) && piece.type === UnderPicture;
  const under = pieces.filter(isUnder);
  const [height, setHeight] = useState(0);
  // The buttons stay in sight also beside a dial that is higher than the page.
  const keys = folds && height > 0 && { alignSelf: 'flex-start' as const, minHeight: height - (footer ? 0 : bottom) };
  return (
    <View style={styles.page}>
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        contentContainerStyle={[styles.column, folds && styles.folded, !footer && { paddingBottom: bottom }]}
      >
        {fold < 0 ? (
          children
        ) : (
          <>
            <View style={half}>
              {pieces.slice(0, fold)}
              {under.length > 0 ? <Gap weight={0} /> : null}
              {under}
              {folds ? <Gap weight={60} /> : null}
            </View>
            <View style={[half, keys]}>{pieces.slice(fold).filter((piece) => !isUnder(piece))}</View>
          </>
        )}
      </ScrollView>
      {footer}
    </View>
  );
}

/**
 * Stands in a `PanelColumn` between its picture or dial and its buttons. While nothing follows it, the column doesn't fold.
 * Beside a long list the picture stays at the top if the gaps around it weigh little.
 */
export const Fold = () => null;

/** What stands below the picture once the column is folded, for instance the power button, which would otherwise follow a long list. */
export const UnderPicture = ({ children }: { children: ReactNode }) => children;

/** Free space, in proportion to the weights of the column's other gaps. `least` is in design units. */
export function Gap({ weight, least = 20, onLayout }: Pick<ViewProps, 'onLayout'> & { weight: number; least?: number }) {
  const { size } = useTheme();
  return <View style={{ flexGrow: weight, minHeight: size(least) }} onLayout={onLayout} />;
}

/**
 * Holds what stands at the top of a column, with its gaps, whose `weight` it takes. What fills it, such as steam or a glow, gets smaller in a
 * low window. Above the column it would be cut off.
 */
export function Top({ weight, children }: { weight: number; children: ReactNode }) {
  const styles = useStyles();
  return <View style={[styles.top, { flexGrow: weight }]}>{children}</View>;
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
  folded: { flexDirection: 'row', alignItems: 'stretch' },
  // What a panel pins to its corners stays in those of the page.
  half: { position: 'static', width: '50%', alignItems: 'center', justifyContent: 'center' },
  unfolded: { display: 'contents' },
  top: { alignSelf: 'stretch', alignItems: 'center' },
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
